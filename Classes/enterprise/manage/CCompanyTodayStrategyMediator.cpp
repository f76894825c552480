#include "enterprise/manage/CCompanyTodayStrategyMediator.h"

#include "enterprise/manage/CCompanyDaliyManagerLayer.h"
#include "enterprise/manage/CManageModuleFacade.h"

std::vector<int> CCompanyTodayStrategyMediator::listNotificationInterests() const {
    return {ManageNote::DailyManagement, PipeCode::P_TACTICS_DAILY_SET_RECRUIT_RES,
            PipeCode::P_TACTICS_DAILY_CHANGE_PRICE_RES};
}

void CCompanyTodayStrategyMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const auto* today = notification.body<const proto::TacticsDailyManageResponseData>()) {
        show<CCompanyDaliyManagerLayer>(feature::ViewSlot::MainWithoutNavigator, *today);
        return;
    }
    const auto layer = screen<CCompanyDaliyManagerLayer>();
    if (!layer) return;
    const bool accepted = feature::succeeded(notification);
    if (notification.getName() == PipeCode::P_TACTICS_DAILY_SET_RECRUIT_RES)
        layer->showHiringResult(accepted);
    else if (accepted)
        layer->showChangePriceResult();
}
