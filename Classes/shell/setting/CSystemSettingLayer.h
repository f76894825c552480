#pragma once

#include "core/feature/Screen.h"

namespace engine {
class ImageView;
class Slider;
}  // namespace engine

// The switches for place introductions, music and sound effects, and the two volumes.
class CSystemSettingLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;

  private:
    void bindSwitch(const char* widget, const std::string& key, std::function<void(bool on)> apply);
    void bindVolume(const char* widget, const std::string& key, std::function<void(float volume)> apply);
};
