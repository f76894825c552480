#include "enterprise/manage/CCompanyEmployeeListMediator.h"

#include "Work.pb.h"
#include "enterprise/manage/CCompanyRemoveStaffLayer.h"
#include "enterprise/manage/CCompanyStaffListLayer.h"
#include "enterprise/manage/CManageModuleFacade.h"

CCompanyEmployeeListMediator::CCompanyEmployeeListMediator() : ScreenMediator(NAME) {
    opens<CCompanyStaffListLayer, proto::GetEmployeeListResponseData>(ManageNote::StaffToShow);
    opens<CCompanyRemoveStaffLayer, proto::GetEmployeeListResponseData>(ManageNote::StaffToDismiss);
    tells(ManageNote::StaffCard, &StaffListLayer::showStaffDetailInfo);
    tells(ManageNote::StaffRecords, &CCompanyStaffListLayer::showStaffDynamicPanel);
    tells(PipeCode::P_ADD_FRIEND_RES, &CCompanyStaffListLayer::showAddResurt);
    confirms(PipeCode::P_EXPEL_EMPLOYEE_RES, &CCompanyRemoveStaffLayer::dismissed);
}
