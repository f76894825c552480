#include "enterprise/manage/CCompanyOperationManageMediator.h"

#include "enterprise/manage/CCompanyOperationDescisionLayer.h"
#include "enterprise/manage/CManageModuleFacade.h"

std::vector<int> CCompanyOperationManageMediator::listNotificationInterests() const {
    return {ManageNote::ShowDecisions, ManageNote::Strategy, ManageNote::PosterOffer,
            PipeCode::P_TACTICS_SETTING_RES, PipeCode::P_TACTICS_ADVERTISEMENT_RES};
}

void CCompanyOperationManageMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const int* tactic = notification.body<const int>()) {
        show<CCompanyOperationDescisionLayer>(feature::ViewSlot::MainWithoutNavigator, *tactic);
        return;
    }
    const auto layer = screen<CCompanyOperationDescisionLayer>();
    if (!layer) return;
    if (const auto* strategy = notification.body<const proto::TacticsInfoResponseData>())
        return layer->showOtherPanel(*strategy);
    if (const auto* offer = notification.body<const proto::TacticsGetAdvertisementCountResponseData>())
        return layer->showAdPanel(*offer);
    if (!feature::succeeded(notification)) return;
    if (notification.getName() == PipeCode::P_TACTICS_SETTING_RES) layer->showSelectResult();
    if (notification.getName() == PipeCode::P_TACTICS_ADVERTISEMENT_RES) layer->showPosterADResult();
}
