#pragma once

#include <optional>
#include <vector>

#include "engine/scene/Sprite.h"
#include "money/casino/CoinGameScreen.h"
#include "money/casino/fishing/FishingRules.h"
#include "money/casino/fishing/FloatCycle.h"

namespace proto {
class GameResultResponseData;
}

// The pond. The player watches the float and pulls, with a touch anywhere, when a fish bites.
class CFishingProcessLayer : public CoinGameScreen {
  public:
    using CoinGameScreen::CoinGameScreen;
    bool init() override;

    // Who is at the pond already has paid for another round.
    void gameStarted() override { throwPole(); }
    void throwPole();
    // The fish was taken.
    void showFishResultInfo(const proto::GameResultResponseData& result);

  private:
    enum class Sale { Gold = 1, Prizes = 2 };
    struct Swimmer {
        std::shared_ptr<engine::Armature> figure;
        engine::Point start, end;
        std::string movement;
    };

    void showFunds() override;
    void goBack() override;
    void buyCoins() override;

    void paintPond();
    void addSwimmers();
    void moveSwimmer();
    void addAngler();
    void watchFloat();

    void pull();
    void showCatch(FloatCycle::Catch kind);
    void offerFish();
    void sell(Sale sale);

    std::shared_ptr<engine::Widget> pond_;  // the layout's root
    std::shared_ptr<engine::Armature> angler_;
    std::vector<Swimmer> swimmers_;
    FloatCycle float_;
    std::optional<fishing::Fish> fish_;  // the one last caught
    Sale sale_ = Sale::Gold;
};
