#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CCompanyNewsAndStockLayer;
class CManagerCompanyLayer;

// The company's entrance and its management screen, with the news over it.
class CCompanyManagementCompanyMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCompanyManagementCompanyMediator";
    CCompanyManagementCompanyMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

    // The news come once for each visit to the company.
    void askForNews();

  private:
    void showNewsLayer(CManagerCompanyLayer& company, bool askForListing);

    std::weak_ptr<CCompanyNewsAndStockLayer> newsLayer_;
    bool newsPending_ = true;
    feature::SheetGuard sheets_{Res::UI_SHEET_CM_PLIST};
};
