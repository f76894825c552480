#pragma once

#include <optional>

#include "engine/services/Application.h"

// The game as an application of the phone.
class GameApplication : public engine::Application {
  public:
    ~GameApplication() override;
    bool didFinishLaunching() override;
    void didEnterBackground() override;
    void willEnterForeground() override;

    void drawFrame(double now);  // see launch::renderFrame

  private:
    std::optional<double> lastFrame_;
};
