#pragma once

#include <optional>

#include "shopping/shared/Attributes.h"
#include "shopping/shared/ShopScreen.h"

namespace proto {
class WinePartyResponseData;
}

// A party that raises all attributes.
class CClubCocktailPartyLayer : public ShopScreen {
  public:
    using ShopScreen::ShopScreen;
    bool init() override;
    void onJoinBackFun(const proto::WinePartyResponseData& reply);

  private:
    void join();
    void showFunds() override { showGold("lab_my_cash_god", "lab_my_save_god"); }

    // The attributes before the party that the player has joined: the server may raise them before it
    // answers.
    std::optional<Gains> before_;
};
