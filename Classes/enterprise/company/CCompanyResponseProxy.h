#pragma once

#include "core/feature/ResponseProxy.h"

class CCompanyResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CCompanyResponseProxy";
    CCompanyResponseProxy();
};
