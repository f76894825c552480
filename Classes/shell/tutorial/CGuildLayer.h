#pragma once

#include "core/feature/SheetGuard.h"
#include "engine/scene/Layer.h"

// The tutorial: walks a new player through the first things to do, step by step, and goes when it is over.
class CGuildLayer : public engine::Layer {
  public:
    // Begins where the player with that guide id stopped.
    explicit CGuildLayer(int guideId);
    void onEnter() override;
    void onExit() override;

  private:
    void guildNext();
    void showStep();

    int step_;
    feature::SheetGuard sheet_;
};
