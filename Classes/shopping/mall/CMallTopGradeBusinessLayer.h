#pragma once

#include "shopping/mall/Attributes.h"
#include "shopping/shared/ShopScreen.h"
#include "shopping/shared/Tabs.h"

namespace proto {
class ConsumeSysEnterpriseResponseData;
class GetAddConsumeCountResponseData;
}  // namespace proto

// Businesses where the player pays to raise an attribute, a few times a day. A tab for each attribute.
class CMallTopGradeBusinessLayer : public ShopScreen {
  public:
    using ShopScreen::ShopScreen;
    bool init() override;

    void buyFinish(const proto::ConsumeSysEnterpriseResponseData& result);
    // The answer when the player has no visit left today.
    void noneLeft(const proto::GetAddConsumeCountResponseData& extra);

  private:
    struct Business {
        std::string id, name;
        int price = 0;
        int attribute = 0;  // whose tab it is on, from 0
        Gains gains{};
    };

    void readBusinesses();
    void showTab(int tab);
    void fillRow(engine::Widget& row, const Business& business);
    void showFunds() override;
    void visit(const Business& business);

    std::vector<Business> businesses_;
    Business visited_;  // with what the player gains there
    Tabs tabs_;
    std::shared_ptr<engine::ListView> list_;
};
