#pragma once

#include "core/feature/Screen.h"

namespace proto {
class CharityDonateResponseData;
}

// The player chooses one of six good causes and gives gold for it.
class CGuildhallDonationLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;

    void showDonationResult(const proto::CharityDonateResponseData& reply);

  private:
    void select(int option);
    void showMoney();
    void onCickConfrimDonationButton();
    void showAward(const std::string& itemId, bool isMailed);

    int selected_ = 1;
};
