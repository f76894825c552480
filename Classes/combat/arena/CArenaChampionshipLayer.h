#pragma once

#include "combat/arena/ArenaRecords.h"
#include "combat/shared/PlayerCardScreen.h"

// The best players of the city, and the first of every district.
class CArenaChampionshipLayer : public PlayerCardScreen {
  public:
    CArenaChampionshipLayer(std::weak_ptr<feature::ScreenMediator> mediator, ChampionshipLists lists)
        : PlayerCardScreen(std::move(mediator)), lists_(std::move(lists)) {}
    bool init() override;

  private:
    void createTopPlayerInfoPanel();
    void createEveryAreaFirstPlayer();
    void bindCard(const std::shared_ptr<engine::Widget>& place, const RankInfo& player);
    void showReward();

    ChampionshipLists lists_;
};
