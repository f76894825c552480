#include "enterprise/manage/CCompanyTodayStrategyMediator.h"

#include "enterprise/manage/CCompanyDaliyManagerLayer.h"
#include "enterprise/manage/CManageModuleFacade.h"

CCompanyTodayStrategyMediator::CCompanyTodayStrategyMediator() : ScreenMediator(NAME) {
    opens<CCompanyDaliyManagerLayer, proto::TacticsDailyManageResponseData>(ManageNote::DailyManagement);
    confirms(PipeCode::P_TACTICS_DAILY_SET_RECRUIT_RES, &CCompanyDaliyManagerLayer::showHiringResult);
    confirms(PipeCode::P_TACTICS_DAILY_CHANGE_PRICE_RES, &CCompanyDaliyManagerLayer::showChangePriceResult);
}
