#pragma once

#include "residence/items/SynthesisScreen.h"

// Makes the golden friendship card of seven different friend cards.
class CCompoundFriendsCardLayer : public SynthesisScreen {
  public:
    explicit CCompoundFriendsCardLayer(std::weak_ptr<feature::ScreenMediator> mediator)
        : SynthesisScreen(std::move(mediator), 7) {}
    bool init() override;
    void onEnter() override;

    void onCompoundSuccess();

  private:
    void addCards();
    void startSynthesis();
};
