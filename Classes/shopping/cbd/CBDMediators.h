#pragma once

#include "core/constants/Res.h"
#include "core/feature/SheetGuard.h"
#include "shopping/shared/ShopMediator.h"

class CCBDDoorMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CCBDDoorMediator";
    CCBDDoorMediator();

  private:
    feature::SheetGuard sheet_{Res::UI_SHEET_CBD_PLIST};
};

// Shows the companies, and what a visit to one of them has brought.
class CCBDExpenseMediator : public ShopMediator {
  public:
    inline static const std::string NAME = "CCBDExpenseMediator";
    CCBDExpenseMediator();

  private:
    int tab_ = 0;  // that the list opens on: where the player has bought last
};
