#pragma once

#include "core/feature/Screen.h"
#include "shell/login/CLoginRequestProxy.h"
#include "shell/login/Carousel.h"

struct ServerResponseInfo;

// Creates a character: first its sex, picture and name, then its talent.
class CAddPlayerLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;
    // A swipe turns the carousel.
    bool onTouchBegan(const engine::Touch& touch) override;
    void onTouchEnded(const engine::Touch& touch) override;

    // The server gave no character: tells why and starts again.
    void addPlayerRes(const ServerResponseInfo& result);

  private:
    enum Sex { Man = 0, Woman = 1 };
    void selectSex(Sex sex);
    void showHeads();
    void turnHeads(Carousel::Direction direction);
    void drawName();
    void onClickOkButton();

    void showTalentSelectUI();
    void showTalent();
    void startAction();

    std::shared_ptr<Carousel> placeCarousel(const char* area, Carousel::Look look);

    Sex sex_ = Man;
    NewPlayerForm form_;
    std::shared_ptr<Carousel> carousel_;  // of the heads, then of the talents
    bool swiping_ = false;                // whether the touch in hand may turn it
};
