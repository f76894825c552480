#pragma once

#include "combat/duplicate/RescueRun.h"
#include "core/feature/DragScreen.h"
#include "core/feature/PendingFight.h"
#include "core/net/Holds.h"

class CBattleReconLayer;
struct FightRecon;

// A screen whose way leads through a fight: scouts report on the enemy, the player prepares and begins, the
// server decides, and the replay shows it. When the server won't, the way ends. Some let the player arrange
// who fights, by dragging.
class PatrolFightScreen : public feature::DragScreen {
  public:
    // `origin` is the notification that asks for the place where the way began.
    PatrolFightScreen(std::weak_ptr<feature::ScreenMediator> mediator, int origin)
        : DragScreen(std::move(mediator)), origin_(origin) {}
    void onEnter() override;
    void onExit() override;

    virtual void receivePatrolChallenge();  // the server has accepted the fight
    void receiveBattleData(const PatrolFight& result);

  protected:
    void scoutEnemy(int taskId);
    void requestFight(int request, engine::AnyRef body = {});
    bool isWaiting() const { return fight_.isPending(); }
    void leave();

    void dropped(int /*source*/, int /*target*/) override {}
    virtual void requireBattle() = 0;                        // the player is ready
    virtual void battleOver(const PatrolFight& result) = 0;  // the player has closed the replay

    const char* searchName_ = nullptr;  // for the analytics, where the player searches
    int fightDocKey_ = 1;               // the row of the replay's texts

  private:
    void showRecon(const FightRecon& enemy);

    const int origin_;
    feature::PendingFight fight_{*this, [this] { leave(); }};
    std::shared_ptr<void> tips_ = holdTips();  // but for the replay's result
};

// A fight of the global rescue.
class RescueFightScreen : public PatrolFightScreen {
  public:
    RescueFightScreen(std::weak_ptr<feature::ScreenMediator> mediator, std::shared_ptr<RescueRun> run);

  protected:
    void requestFight(const std::string& fighters);

    const std::shared_ptr<RescueRun> run_;
};
