#pragma once

#include "core/feature/ScreenMediator.h"

// The staff: the list with its cards and records, and the list to dismiss from.
class CCompanyEmployeeListMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCompanyEmployeeListMediator";
    CCompanyEmployeeListMediator();
};
