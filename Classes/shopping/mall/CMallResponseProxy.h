#pragma once

#include "core/feature/ResponseProxy.h"

class CMallResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CMallResponseProxy";
    CMallResponseProxy();
};
