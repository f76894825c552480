#include "enterprise/manage/CCompanyManagementCompanyMediator.h"

#include "Company.pb.h"
#include "SocialIntercourse.pb.h"
#include "enterprise/manage/CCompanyNewsAndStockLayer.h"
#include "enterprise/manage/CManageDoorLayer.h"
#include "enterprise/manage/CManageModuleFacade.h"
#include "enterprise/manage/CManagerCompanyLayer.h"

CCompanyManagementCompanyMediator::CCompanyManagementCompanyMediator() : ScreenMediator(NAME) {
    opens<CManageDoorLayer>(ManageNote::ShowDoor, feature::ViewSlot::Main);
    opens<CManagerCompanyLayer, proto::GetEnterpriseInfoBossResponseData>(ManageNote::Company);
    tells(ManageNote::Business, &CManagerCompanyLayer::showPanelYestadyTurnove);
    tellsOnceAnswered(ManageNote::AssistantMet, &CManagerCompanyLayer::showHringResultPanel);
    tells(ManageNote::ShowNewsLayer, &CCompanyManagementCompanyMediator::showNewsLayer);
    tells(ManageNote::ListingAnswer, &CCompanyManagementCompanyMediator::offerListing);
    tells(ManageNote::News, &CCompanyManagementCompanyMediator::showNews);
}

void CCompanyManagementCompanyMediator::showNewsLayer(const bool& askForListing) {
    const auto company = screen<CManagerCompanyLayer>();
    const auto layer = company ? engine::create<CCompanyNewsAndStockLayer>(self(), askForListing) : nullptr;
    newsLayer_ = layer;
    if (layer) company->addChild(layer);
}

void CCompanyManagementCompanyMediator::offerListing(const proto::CompaniesListedSendResponseData& answer) {
    if (const auto layer = newsLayer_.lock()) layer->showPanelInvite(answer.result() == 1);
}

void CCompanyManagementCompanyMediator::askForNews() {
    if (newsPending_) sendNotification(ManageNote::GetNews);
}

void CCompanyManagementCompanyMediator::showNews(const proto::GetTipMsgResponseData& news) {
    const auto layer = newsLayer_.lock();
    if (layer && std::exchange(newsPending_, false)) layer->showPanelNews(news);
}
