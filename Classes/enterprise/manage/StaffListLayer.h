#pragma once

#include "Company.pb.h"
#include "enterprise/manage/CompanyScreen.h"

namespace proto {
class GetPlayerInfoResponseData;
}

// A list of the company's people. A touch on one of them asks for the person's card.
class StaffListLayer : public CompanyScreen {
  public:
    // The card of the member that was touched.
    virtual void showStaffDetailInfo(const proto::GetPlayerInfoResponseData& card) = 0;

  protected:
    StaffListLayer(std::weak_ptr<feature::ScreenMediator> mediator, proto::GetEmployeeListResponseData staff)
        : CompanyScreen(std::move(mediator)), staff_(std::move(staff)) {}
    // The list shows each salary so many times.
    bool open(const std::string& layout, int salaryFactor);

    const proto::Friends& selected() const { return selected_; }

  private:
    void onCickItemEvent(const engine::Widget& row, engine::TouchEvent event, const proto::Friends& member);

    const proto::GetEmployeeListResponseData staff_;
    proto::Friends selected_;
};
