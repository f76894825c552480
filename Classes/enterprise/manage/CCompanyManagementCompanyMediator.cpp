#include "enterprise/manage/CCompanyManagementCompanyMediator.h"

#include "Company.pb.h"
#include "SocialIntercourse.pb.h"
#include "core/model/CItem.h"
#include "enterprise/manage/CCompanyNewsAndStockLayer.h"
#include "enterprise/manage/CManageDoorLayer.h"
#include "enterprise/manage/CManageModuleFacade.h"
#include "enterprise/manage/CManagerCompanyLayer.h"

using feature::ViewSlot;

std::vector<int> CCompanyManagementCompanyMediator::listNotificationInterests() const {
    return {ManageNote::Company,      ManageNote::Business,      ManageNote::ShowDoor,
            ManageNote::AssistantMet, ManageNote::ShowNewsLayer, ManageNote::ListingAnswer,
            ManageNote::News,         ManageNote::Items};
}

void CCompanyManagementCompanyMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == ManageNote::ShowDoor) {
        show<CManageDoorLayer>(ViewSlot::Main);
        return;
    }
    if (const auto* company = notification.body<const proto::GetEnterpriseInfoBossResponseData>()) {
        show<CManagerCompanyLayer>(ViewSlot::MainWithoutNavigator, *company);
        return;
    }
    const auto company = screen<CManagerCompanyLayer>();
    if (!company) return;
    if (const auto* business = notification.body<const proto::GetEnterpriseBusinessInfoResponseData>())
        company->showPanelYestadyTurnove(*business);
    if (const auto* items = notification.body<const std::vector<CItem>>())
        company->showPanelProducation(*items);
    if (const auto* meeting = notification.body<const proto::SocialIntercourseResponseData>())
        company->showHringResultPanel(*meeting);
    if (const bool* askForListing = notification.body<const bool>()) showNewsLayer(*company, *askForListing);
    const auto news = newsLayer_.lock();
    if (!news) return;
    if (const auto* answer = notification.body<const proto::CompaniesListedSendResponseData>())
        news->showPanelInvite(answer->result() == 1);
    if (const auto* messages = notification.body<const proto::GetTipMsgResponseData>()) {
        if (newsPending_) news->showPanelNews(*messages);
        newsPending_ = false;
    }
}

void CCompanyManagementCompanyMediator::showNewsLayer(CManagerCompanyLayer& company, bool askForListing) {
    const auto layer = engine::create<CCompanyNewsAndStockLayer>(self(), askForListing);
    newsLayer_ = layer;
    if (layer) company.addChild(layer);
}

void CCompanyManagementCompanyMediator::askForNews() {
    if (newsPending_) sendNotification(ManageNote::GetNews);
}
