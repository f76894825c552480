#pragma once

#include "Consume.pb.h"
#include "shopping/shared/BusinessScreen.h"

// Companies of players, which can be visited a few times a day.
class CCBDExpenseLayer : public BusinessScreen {
  public:
    CCBDExpenseLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                     proto::GetEnterpriseListResponseData companies, int tab)
        : BusinessScreen(std::move(mediator)), companies_(std::move(companies)), firstTab_(tab) {}
    bool init() override;

  private:
    void addRows(int tab) override;
    void fillRow(engine::Widget& row, const proto::Enterprise& company);
    void choose(const proto::Enterprise& company);
    // Some let the player choose what to pay.
    void showSalesPromotion(const proto::Enterprise& company);
    void choosePrice(engine::Widget& dialog, int price);
    void visit(const std::string& companyId, int price);

    const proto::GetEnterpriseListResponseData companies_;
    const int firstTab_;
    int agreedPrice_ = 0;  // in the dialog of the promotion
};
