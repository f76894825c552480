#pragma once

#include "shopping/shared/BusinessScreen.h"

namespace proto {
class ConsumeSysEnterpriseResponseData;
class GetAddConsumeCountResponseData;
}  // namespace proto

// Businesses where the player pays to raise an attribute, a few times a day.
class CMallTopGradeBusinessLayer : public BusinessScreen {
  public:
    using BusinessScreen::BusinessScreen;
    bool init() override;

    void buyFinish(const proto::ConsumeSysEnterpriseResponseData& result);
    // The answer when the player has no visit left today.
    void noneLeft(const proto::GetAddConsumeCountResponseData& extra);

  private:
    void readBusinesses();
    void addRows(int tab) override;
    void fillRow(engine::Widget& row, const Business& business);
    void visit(const Business& business);

    std::vector<Business> businesses_;
    Business visited_;  // with what the player gains there
};
