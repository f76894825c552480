#pragma once

#include "core/feature/ScreenMediator.h"

// The daily business: recruiting, price and upgrade.
class CCompanyTodayStrategyMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCompanyTodayStrategyMediator";
    CCompanyTodayStrategyMediator();
};
