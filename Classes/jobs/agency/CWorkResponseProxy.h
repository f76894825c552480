#pragma once

#include "core/feature/ResponseProxy.h"

class CWorkResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CWorkResponseProxy";
    CWorkResponseProxy();

  private:
    // Both kinds of offers are shown on the same screen.
    template <class Reply>
    void onOffers(const Reply& reply);
};
