#include "enterprise/manage/CCompanyEmployeeListMediator.h"

#include "Work.pb.h"
#include "enterprise/manage/CCompanyRemoveStaffLayer.h"
#include "enterprise/manage/CCompanyStaffListLayer.h"
#include "enterprise/manage/CManageModuleFacade.h"

using feature::ViewSlot;

std::vector<int> CCompanyEmployeeListMediator::listNotificationInterests() const {
    return {ManageNote::StaffToShow,  ManageNote::StaffToDismiss, ManageNote::StaffCard,
            ManageNote::StaffRecords, PipeCode::P_ADD_FRIEND_RES, PipeCode::P_EXPEL_EMPLOYEE_RES};
}

void CCompanyEmployeeListMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const auto* staff = notification.body<const proto::GetEmployeeListResponseData>()) {
        if (notification.getName() == ManageNote::StaffToShow)
            show<CCompanyStaffListLayer>(ViewSlot::MainWithoutNavigator, *staff);
        else
            show<CCompanyRemoveStaffLayer>(ViewSlot::MainWithoutNavigator, *staff);
        return;
    }
    if (const auto* card = notification.body<const proto::GetPlayerInfoResponseData>())
        if (const auto list = screen<StaffListLayer>()) list->showStaffDetailInfo(*card);
    if (const auto list = screen<CCompanyStaffListLayer>()) {
        if (const auto* records = notification.body<const proto::GetStaffRecordResponseData>())
            list->showStaffDynamicPanel(*records);
        if (notification.getName() == PipeCode::P_ADD_FRIEND_RES) list->showAddResurt(notification);
    }
    // The company without that member.
    if (notification.getName() == PipeCode::P_EXPEL_EMPLOYEE_RES && screen<CCompanyRemoveStaffLayer>() &&
        feature::succeeded(notification))
        return sendNotification(ManageNote::GetCompany);
}
