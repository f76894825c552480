#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CCompanyNewsAndStockLayer;
namespace proto {
class CompaniesListedSendResponseData;
class GetTipMsgResponseData;
}  // namespace proto

// The company's entrance and its management screen, with the news over it.
class CCompanyManagementCompanyMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCompanyManagementCompanyMediator";
    CCompanyManagementCompanyMediator();

    // The news come once for each visit to the company.
    void askForNews();

  private:
    void showNewsLayer(const bool& askForListing);
    void offerListing(const proto::CompaniesListedSendResponseData& answer);
    void showNews(const proto::GetTipMsgResponseData& news);

    std::weak_ptr<CCompanyNewsAndStockLayer> newsLayer_;
    bool newsPending_ = true;
    feature::SheetGuard sheets_{Res::UI_SHEET_CM_PLIST};
};
