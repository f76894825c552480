#include "enterprise/manage/CManageModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "core/modules/PipeManager.h"
#include "enterprise/manage/CCompanyEmployeeListMediator.h"
#include "enterprise/manage/CCompanyManagementCompanyMediator.h"
#include "enterprise/manage/CCompanyOperationManageMediator.h"
#include "enterprise/manage/CCompanyTodayStrategyMediator.h"
#include "enterprise/manage/CManageRequestProxy.h"
#include "enterprise/manage/CManageResponseProxy.h"

namespace {

using CManageStartupCommand =
    feature::StartUpCommand<ManageNote::ShowDoor, CCompanyManagementCompanyMediator,
                            CCompanyTodayStrategyMediator, CCompanyEmployeeListMediator,
                            CCompanyOperationManageMediator, CManageResponseProxy, CManageRequestProxy>;

// Items belong to the whole session, whose module asks for them.
class CCompanyGetItemListReqCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        PipeManager::getInstance().sendMessage(PipeCode::P_GET_ITEM_LIST, notification.getBody());
    }
};

using feature::RequestCommand;
using Requests = CManageRequestProxy;
using CCompanyTacticsDailyManageRequestCommand = RequestCommand<&Requests::doTacticsDailyManageReq>;
using CCompanyTacticsDailySetRecruitCommand = RequestCommand<&Requests::doTacticsDailySetRecruitReq>;
using CCompanyTacticsDailyUpgradeReqCommand = RequestCommand<&Requests::doTacticsDailyUpgradeReq>;
using CCompanyTacticsDailyChangePriceReqCommand = RequestCommand<&Requests::doTacticsDailyChangePriceReq>;
using CCompanySelectStragetyCommand = RequestCommand<&Requests::doSelectStrategyReq>;
using CCompanyGetStrategyInfoCommand = RequestCommand<&Requests::doGetStrategyInfoReq>;
using CCompanyPutInPosterCommand = RequestCommand<&Requests::doGetPutInPosterReq>;
using CCompanyGetPosterInfoCommand = RequestCommand<&Requests::doGetPosterInfoReq>;
using CCompanyGetEnterpriseInfoCommand = RequestCommand<&Requests::doGetEnterpriseInfoReq>;
using CCompanyGetEnterpriseBusinessInfoCommand = RequestCommand<&Requests::doGetEnterpriseBusinessInfoReq>;
using CCompanyGetEmployeeListCommand = RequestCommand<&Requests::doGetEmployeeListReq>;
using CCompanyGetEmployeeInfoCommand = RequestCommand<&Requests::doGetEmployeeInfoReq>;
using CCompanyEmployeeAddFriendCommand = RequestCommand<&Requests::doEmployeeAddFriendReq>;
using CCompanyExpelEmployeeCommand = RequestCommand<&Requests::doExpelEmployeeReq>;
using CCompanyEmployeeRecordCommand = RequestCommand<&Requests::doGetEmployeeRecordReq>;
using CCompanyIntercourseActivityCommand = RequestCommand<&Requests::doIntercourseReq>;
using CCompanyCompaniesListedSendCommond = RequestCommand<&Requests::doCompaniesListedSendReq>;
using CCompanyCompaniesListedCommond = RequestCommand<&Requests::doCompaniesListedReq>;
using CCompanyGetTipMsgRequestReqCommond = RequestCommand<&Requests::doGetTipMsgRequestReq>;

}  // namespace

const ModuleTable& CManageModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Manage,
        .commands =
            {
                command<CManageStartupCommand>(ModuleId::Manage),
                command<CCompanyTacticsDailyManageRequestCommand>(ManageNote::GetDailyManagement),
                command<CCompanyTacticsDailySetRecruitCommand>(ManageNote::SetRecruiting),
                command<CCompanyTacticsDailyUpgradeReqCommand>(ManageNote::Upgrade),
                command<CCompanySelectStragetyCommand>(ManageNote::AdoptStrategy),
                command<CCompanyGetEnterpriseInfoCommand>(ManageNote::GetCompany),
                command<CCompanyGetEnterpriseBusinessInfoCommand>(ManageNote::GetBusiness),
                command<CCompanyGetStrategyInfoCommand>(ManageNote::GetStrategy),
                command<CCompanyPutInPosterCommand>(ManageNote::BuyPosters),
                command<CCompanyGetPosterInfoCommand>(ManageNote::GetPosterOffer),
                command<CCompanyGetEmployeeListCommand>(ManageNote::GetStaff),
                command<CCompanyGetEmployeeInfoCommand>(ManageNote::GetStaffCard),
                command<CCompanyEmployeeAddFriendCommand>(ManageNote::AskForFriendship),
                command<CCompanyExpelEmployeeCommand>(ManageNote::Dismiss),
                command<CCompanyGetItemListReqCommand>(ManageNote::GetItems),
                command<CCompanyTacticsDailyChangePriceReqCommand>(ManageNote::ChangePrice),
                command<CCompanyEmployeeRecordCommand>(ManageNote::GetStaffRecords),
                command<CCompanyIntercourseActivityCommand>(ManageNote::MeetAssistant),
                command<CCompanyCompaniesListedSendCommond>(ManageNote::AskForListing),
                command<CCompanyCompaniesListedCommond>(ManageNote::ListCompany),
                command<CCompanyGetTipMsgRequestReqCommond>(ManageNote::GetNews),
            },
        .pipes = {PipeCode::P_TACTICS_DAILY_SET_RECRUIT_RES, PipeCode::P_TACTICS_SETTING_RES,
                  PipeCode::P_TACTICS_ADVERTISEMENT_RES, PipeCode::P_ADD_FRIEND_RES,
                  PipeCode::P_EXPEL_EMPLOYEE_RES, PipeCode::P_TACTICS_DAILY_CHANGE_PRICE_RES},
    };
    return table;
}
