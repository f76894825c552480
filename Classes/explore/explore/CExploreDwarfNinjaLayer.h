#pragma once

#include <memory>

#include "core/feature/PendingFight.h"
#include "explore/explore/ExploreScreen.h"

struct FightResultData;

namespace EnemyKind {
enum { BlackDragon = 2, DwarfNinja = 3 };
}

// An enemy in the lost age. The server decides the fight, which is replayed here.
class CExploreDwarfNinjaLayer : public ExploreScreen {
  public:
    static constexpr const char* Music = "sound/explore/loopFighting.mp3";
    CExploreDwarfNinjaLayer(std::weak_ptr<feature::ScreenMediator> mediator, int kind);
    bool init() override;
    void onEnter() override;

    void fightAccepted() { pending_.accepted(); }
    void receiveBattleData(const FightResultData& result);

  private:
    bool showDwarfNinja();
    bool showBlackDragon();
    void scout();
    void offerFight(const FightRecon& enemy);

    feature::PendingFight pending_{*this};
    int kind_;
    int fight_;                   // the number of its fights: for the server, and in the table of their texts
    std::shared_ptr<void> tips_;  // held back: they would cover the fight
};
