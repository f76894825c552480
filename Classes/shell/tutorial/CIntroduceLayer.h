#pragma once

#include <string>

#include "core/data/QVJson.h"
#include "engine/ui/UILayer.h"

// A waiter who introduces a place of the city on the player's first visits, page by page. It refuses to be
// made when there is nothing to say: in the tutorial, when the player wants no introductions or not this one,
// or when it was given since the game started.
class CIntroduceLayer : public engine::UILayer {
  public:
    CIntroduceLayer(std::string promptKey, int introductionId);
    bool init() override;
    void onEnter() override;

  private:
    bool isWanted() const;
    void showWaiter(const QVJson& waiter);
    bool showNextPage();  // false after the last one
    void onClickContinueButton();
    void onClickCloseButton();

    std::string promptKey_;
    int introductionId_;
    int page_ = 0;
};
