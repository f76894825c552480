#pragma once

#include "shell/login/CLoginRequestProxy.h"
#include "shell/login/CarouselScreen.h"

struct ServerResponseInfo;

// The last choice for a new character: one of three talents.
class CTalentSelectLayer : public CarouselScreen {
  public:
    CTalentSelectLayer(std::weak_ptr<feature::ScreenMediator> mediator, NewPlayerForm form)
        : CarouselScreen(std::move(mediator)), form_(std::move(form)) {}
    bool init() override;

  private:
    void showTalents();
    void showChosen();
    void startAction();
    void logInAgain();
    void swiped() override { showChosen(); }

    NewPlayerForm form_;
};
