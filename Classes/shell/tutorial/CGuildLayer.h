#pragma once

#include "engine/scene/Layer.h"

// The tutorial: walks a new player through the first things to do, step by step, and goes when it is over.
class CGuildLayer : public engine::Layer {
  public:
    // Starts where the player of that guide id stopped.
    explicit CGuildLayer(int guideId);
    void onEnter() override;

  private:
    int step_;
};
