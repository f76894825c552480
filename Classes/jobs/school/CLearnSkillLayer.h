#pragma once

#include "core/ui/DoorLayer.h"

// The school's entrance: to the player's skills and to the lessons.
class CLearnSkillLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;
};
