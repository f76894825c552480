#pragma once

#include "engine/ui/UILayer.h"

// Tells that the server can't be reached and offers to try again: the requests that have failed, or the
// download of the resources.
class NetErrorTipLayer : public engine::UILayer {
  public:
    enum class Failed { Requests, Download };
    explicit NetErrorTipLayer(Failed failed) : failed_(failed) {}
    bool init() override;
    // Only the dialog itself can be touched while it is there.
    bool onTouchBegan(const engine::Touch& touch) override;

  private:
    void retry();
    const Failed failed_;
};
