#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CGuildhallDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CGuildhallDoorMediator";
    CGuildhallDoorMediator();

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_GUILDHALL_PLIST};  // of all screens of the guild hall
};

class CGuildhallExchangeMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CGuildhallExchangeMediator";
    CGuildhallExchangeMediator();

  private:
    // The type is the kind of medal, the body the page.
    void showPage(const CoreMVC::Notification& choice);
};

class CGuildhallDonationMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CGuildhallDonationMediator";
    CGuildhallDonationMediator();
};
