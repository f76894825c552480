#pragma once

#include "core/feature/Screen.h"

// The story of a hero. Who listens for the first time gets an award at the end.
class CFameMeritInfoLayer : public feature::Screen {
  public:
    CFameMeritInfoLayer(std::weak_ptr<feature::ScreenMediator> mediator, std::string heroId)
        : Screen(std::move(mediator)), heroId_(std::move(heroId)) {}
    bool init() override;
    void awardRefused() { awardIsDue_ = false; }

  private:
    void showStory();
    void close();

    std::string heroId_;
    bool awardIsDue_ = false;
};
