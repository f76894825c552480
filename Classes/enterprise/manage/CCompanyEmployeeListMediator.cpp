#include "enterprise/manage/CCompanyEmployeeListMediator.h"

#include "enterprise/manage/CManageModuleFacade.h"

std::vector<int> CCompanyEmployeeListMediator::listNotificationInterests() const {
    return {ManageNote::StaffToShow,  ManageNote::StaffToDismiss, ManageNote::StaffCard,
            ManageNote::StaffRecords, PipeCode::P_ADD_FRIEND_RES, PipeCode::P_EXPEL_EMPLOYEE_RES};
}

void CCompanyEmployeeListMediator::handleNotification(const CoreMVC::Notification&) {
    feature::closeWait();
}
