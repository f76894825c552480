#include "enterprise/manage/CManageResponseProxy.h"

#include "Company.pb.h"
#include "SocialIntercourse.pb.h"
#include "Work.pb.h"
#include "enterprise/manage/CManageModuleFacade.h"

CManageResponseProxy::CManageResponseProxy() : ResponseProxy(NAME) {
    relay<proto::TacticsDailyManageResponseData>(ManageNote::DailyManagement);
    relay<proto::GetEnterpriseInfoBossResponseData>(ManageNote::Company);
    relay<proto::GetEnterpriseBusinessInfoResponseData>(ManageNote::Business);
    relay<proto::TacticsInfoResponseData>(ManageNote::Strategy);
    relay<proto::TacticsGetAdvertisementCountResponseData>(ManageNote::PosterOffer);
    on(&CManageResponseProxy::onGetEmployeeListRes);
    relay<proto::GetPlayerInfoResponseData>(ManageNote::StaffCard);
    relay<proto::GetStaffRecordResponseData>(ManageNote::StaffRecords);
    relay<proto::SocialIntercourseResponseData>(ManageNote::AssistantMet);
    relay<proto::CompaniesListedSendResponseData>(ManageNote::ListingAnswer);
    relay<proto::GetTipMsgResponseData>(ManageNote::News);
}

void CManageResponseProxy::onGetEmployeeListRes(const proto::GetEmployeeListResponseData& reply) {
    const bool toShow = reply.command() == static_cast<int>(StaffList::Show);
    sendNotification(toShow ? ManageNote::StaffToShow : ManageNote::StaffToDismiss, &reply);
}
