#pragma once

#include "tasks/tv/IdiomGame.h"
#include "tasks/tv/TvGameScreen.h"

// The idiom quiz. The player has half a minute for each idiom; the game ends at the first one missed.
class CGuessIdiomsMainLayer : public TvGameScreen {
  public:
    using TvGameScreen::TvGameScreen;
    bool init() override { return TvGameScreen::init() && showHomePage(); }

    void startGame(const proto::IdiomListResponseData& puzzles);
    void updateTip();  // the hint is paid
    void showAddCountTip(const int& boughtPlays);
    void updateAddCount();  // one more play is bought

  private:
    bool showHomePage();
    void start();
    void offer(const std::string& titleKey, const std::string& content, std::function<void()> accepted);
    void buyPlay(int price);

    void bindBoard();
    void bindPanels();
    void showQuestion();
    void showBoard();
    void showHints();
    void play(void (IdiomGame::*move)(int), int number);
    void boardChanged();
    void finishQuestion();
    void buyHint();
    void goBack();
    void showFailPanel();
    void claimReward();

    IdiomGame game_;
    int playsLeft_ = 0;
};
