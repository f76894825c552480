#pragma once

#include "core/feature/ScreenMediator.h"

class CLoadMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CLoadMediator";
    CLoadMediator();
};
