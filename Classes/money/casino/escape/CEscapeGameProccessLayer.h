#pragma once

#include "money/casino/CasinoScreen.h"
#include "money/casino/escape/EscapeDoors.h"

namespace proto {
class GameResultResponseData;
}

// The escape game: the player flees through five doors and has to find the key of each, while somebody closes
// in. The client decides how far the player gets.
class CEscapeGameProccessLayer : public CasinoScreen {
  public:
    using CasinoScreen::CasinoScreen;
    bool init() override;
    void onExit() override;

    void showEscapeResultInfo(const proto::GameResultResponseData& result);

  private:
    void prepareFigure();
    void beginChase();
    void gamesCountdown();

    void runToNextDoor();
    void fillKeys();
    void showPicture(const escape::Pattern& pattern);
    void arriveAtDoor();
    void offerKeys();
    void tryKey(int key);
    void askForKey();

    void setDoorsUsable(bool usable);
    void setKeysShown(bool shown);
    void stopRunning();
    void sendResult();

    std::shared_ptr<engine::ImageView> figure_;
    int runEffect_ = 0;  // the sound of the steps, while they are heard
    int door_ = 0;       // from 1; one more than there are once all are open
    int rightKey_ = 0;
    int seconds_ = 0;  // of the chase
};
