#pragma once

#include "core/feature/TableMediator.h"

class ShopMediator : public feature::TableMediator {
  public:
    using TableMediator::TableMediator;

  protected:
    // Tells the open shop of its purchases.
    void sells();
};
