#include "enterprise/manage/CCompanyTodayStrategyMediator.h"

#include "enterprise/manage/CManageModuleFacade.h"

std::vector<int> CCompanyTodayStrategyMediator::listNotificationInterests() const {
    return {ManageNote::DailyManagement, PipeCode::P_TACTICS_DAILY_SET_RECRUIT_RES,
            PipeCode::P_TACTICS_DAILY_CHANGE_PRICE_RES};
}

void CCompanyTodayStrategyMediator::handleNotification(const CoreMVC::Notification&) {
    feature::closeWait();
}
