#pragma once

#include "core/mvc/Notification.h"
#include "enterprise/manage/StaffListLayer.h"

// The staff: each member's card with weapons and a friendship request, and the records of who came and went.
class CCompanyStaffListLayer : public StaffListLayer {
  public:
    CCompanyStaffListLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                           proto::GetEmployeeListResponseData staff)
        : StaffListLayer(std::move(mediator), std::move(staff)) {}
    bool init() override;

    void showStaffDetailInfo(const proto::GetPlayerInfoResponseData& card) override;
    void showStaffDynamicPanel(const proto::GetStaffRecordResponseData& records);
    void showAddResurt(const CoreMVC::Notification& answer);

  private:
    feature::Dialog records_;
};
