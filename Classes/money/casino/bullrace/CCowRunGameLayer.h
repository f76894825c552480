#pragma once

#include <array>

#include "money/casino/CasinoScreen.h"

namespace proto {
class GameResultResponseData;
}

enum class BullRacePage { Main = 0, Selection = 1 };

// The bull race: its welcome page, the choice of a bull and a stake, and the race itself. The client decides
// the race and the server settles the stake.
class CCowRunGameLayer : public CasinoScreen {
  public:
    CCowRunGameLayer(std::weak_ptr<feature::ScreenMediator> mediator, int firstPage)
        : CasinoScreen(std::move(mediator)), firstPage_(firstPage) {}
    bool init() override;

    // The server has settled the stake.
    void showResult(const proto::GameResultResponseData& settled);

  private:
    bool showPage(const std::string& layout);
    void showMainPage();
    void showSelection();
    void bindPageHead(void (CCowRunGameLayer::*goBack)());
    void leave();
    void mark(const char* marker, const engine::Widget& chosen);
    void pickBull(int bull);
    void bet();

    void prepareRace();
    void addBulls();
    void startRace();
    void reportResult();

    const int firstPage_;
    std::shared_ptr<engine::Widget> page_;
    std::array<std::shared_ptr<engine::Node>, 5> bulls_;
    int stake_ = 0;
    int pick_ = 0;
    int winner_ = 0;
    std::string winnerName_;
};
