#pragma once

#include "shopping/shared/ShopScreen.h"
#include "shopping/shared/Tabs.h"

// Plans that the owner of a company buys for it. There are two of each kind, of which one can run at a time.
class CClubProductionPlanLayer : public ShopScreen {
  public:
    using ShopScreen::ShopScreen;
    bool init() override;
    // The server has confirmed the plan.
    void joined();

  private:
    void showFunds() override;
    void showPlan();
    void join();
    int planType() const { return 2 * kinds_.lit() + letters_.lit(); }

    Tabs kinds_, letters_;
};
