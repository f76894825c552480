/*
 * Declares the casino's entrance, where each game's button is bound to a level gate, a
 * notification and an introduction.
 */
#pragma once

#include "core/ui/DoorLayer.h"
#include "core/ui/LevelOpenUtil.h"

class CCasinoDoorLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;

  private:
    void bindGame(const char* button, ELevelOpen gate, int note, const char* introduction);
    bool isLocked(ELevelOpen gate);
    void showLevelTip(ELevelOpen gate);
};
