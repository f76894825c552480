#pragma once

#include "enterprise/manage/StaffListLayer.h"

// The staff to dismiss from.
class CCompanyRemoveStaffLayer : public StaffListLayer {
  public:
    CCompanyRemoveStaffLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                             proto::GetEmployeeListResponseData staff)
        : StaffListLayer(std::move(mediator), std::move(staff)) {}
    bool init() override;

    void showStaffDetailInfo(const proto::GetPlayerInfoResponseData& card) override;
    // The company is shown without that member.
    void dismissed();
};
