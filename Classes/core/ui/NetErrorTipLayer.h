#pragma once

#include <string>

#include "engine/ui/UILayer.h"

// Tells that the server can't be reached and offers to try again: the request of the tag, or, without one,
// the download of the resources.
class NetErrorTipLayer : public engine::UILayer {
  public:
    explicit NetErrorTipLayer(std::string retryRequestTag) : retryRequestTag_(std::move(retryRequestTag)) {}
    bool init() override;
    // Only the dialog itself can be touched while it is there.
    bool onTouchBegan(const engine::Touch& touch) override;

  private:
    void retry();
    std::string retryRequestTag_;
};
