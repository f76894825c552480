#pragma once

#include "core/feature/ScreenMediator.h"

// The operation decisions: posters and strategies.
class CCompanyOperationManageMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCompanyOperationManageMediator";
    CCompanyOperationManageMediator();
};
