#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

namespace proto {
class ConsumePrivateEnterpriseResponseData;
class GetEnterpriseListResponseData;
}  // namespace proto

class CCBDDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCBDDoorMediator";
    CCBDDoorMediator();

  private:
    feature::SheetGuard sheet_{Res::UI_SHEET_CBD_PLIST};
};

// Shows the companies, and what a visit to one of them has brought.
class CCBDExpenseMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCBDExpenseMediator";
    CCBDExpenseMediator();

  private:
    void openTab(const CoreMVC::Notification& start);
    void rememberTab(const CoreMVC::Notification& order);
    void showCompanies(const proto::GetEnterpriseListResponseData& companies);
    void showResult(const proto::ConsumePrivateEnterpriseResponseData& visit);

    int tab_ = 0;  // that the list opens on: where the player has bought last
};
