#pragma once

#include "engine/base/AnyRef.h"
#include "engine/ui/UILayer.h"

// Shown while a request is on its way. Until it goes, or the exchange fails, no touch reaches the game.
class NetWorkWaitLayer : public engine::UILayer {
  public:
    bool init() override;
    void onEnter() override;
    void onExit() override;

  private:
    void netStop(engine::AnyRef requestTag);
    std::shared_ptr<void> touchBlock_;
};
