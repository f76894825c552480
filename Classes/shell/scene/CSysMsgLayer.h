#pragma once

#include "engine/scene/Layer.h"

// The dark band across the upper part of the screen for the server's messages; hidden until it is used.
class CSysMsgLayer : public engine::Layer {
  public:
    bool init() override;
};
