#pragma once

#include <string>

#include "engine/ui/UILayer.h"

// Congratulates: the player or the robot has a new level, or something was achieved. A touch closes it.
class LevelUpCommonLayer : public engine::UILayer {
  public:
    // With `autoClose` it also goes by itself after three seconds.
    static std::shared_ptr<LevelUpCommonLayer> createAndClear(bool autoClose);
    explicit LevelUpCommonLayer(bool autoClose) : autoClose_(autoClose) {}
    bool init() override;
    void onEnter() override;

    void setBody(const std::string& text);

  private:
    bool autoClose_;
};
