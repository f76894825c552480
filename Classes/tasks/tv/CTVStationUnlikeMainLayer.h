#pragma once

#include "core/data/QVJson.h"
#include "tasks/tv/DifferenceGame.h"
#include "tasks/tv/TvGameScreen.h"

namespace proto {
class RewardInfo;
}

// Spot-the-difference. The player may change the choice until the question's time is up; after the last
// question all answers can be looked at again.
class CTVStationUnlikeMainLayer : public TvGameScreen {
  public:
    using TvGameScreen::TvGameScreen;
    bool init() override { return TvGameScreen::init() && showHomePage(); }

    void startGame();  // the server lets the player in
    void showRewardResult(const proto::RewardInfo& reward);

  private:
    bool showHomePage();
    void start();

    void bindGame();
    void openQuestion();
    void showQuestion(int question);
    void choose(int option);  // 0: none
    void timeUp();
    void abandon();
    void finishGame();
    void goBack();

    void lookAt(int question);
    void swipe(const engine::Widget& panel);

    DifferenceGame game_;
    QVJson table_;
    std::vector<std::string> questions_;
    int chosen_ = 0;
    int shownAnswer_ = -1;
};
