#pragma once

#include "combat/duplicate/RescueRun.h"
#include "core/feature/Screen.h"

class CBattleReconLayer;

// A screen whose way leads through a fight: scouts report on the enemy, the player prepares and begins, the
// server decides, and the replay shows it.
class PatrolFightScreen : public feature::Screen {
  public:
    using Screen::Screen;
    void onEnter() override;
    void onExit() override;

    void receiveBattleData(const PatrolFight& result);
    // The server won't do what the screen waits for.
    void refused();

  protected:
    void scoutEnemy(int taskId);
    bool isWaiting() const { return waiting_; }

    virtual void requireBattle() = 0;                        // the player is ready
    virtual void battleOver(const PatrolFight& result) = 0;  // the player has closed the replay
    virtual void leave() = 0;

    const char* searchName_ = nullptr;  // for the analytics, where the player searches; tips wait meanwhile
    int fightDocKey_ = 1;               // the row of the replay's texts

  private:
    void showRecon(engine::AnyRef report);
    void startBattle();

    std::weak_ptr<CBattleReconLayer> recon_;
    PatrolFight result_;
    bool waiting_ = false;  // for the server
};

// A fight of the global rescue.
class RescueFightScreen : public PatrolFightScreen {
  public:
    RescueFightScreen(std::weak_ptr<feature::ScreenMediator> mediator, std::shared_ptr<RescueRun> run)
        : PatrolFightScreen(std::move(mediator)), run_(std::move(run)) {}

  protected:
    void requestFight(const std::string& fighters);
    void leave() override;

    const std::shared_ptr<RescueRun> run_;
};
