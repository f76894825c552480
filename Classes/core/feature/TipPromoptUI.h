#pragma once

#include <string>

#include "engine/ui/UILayer.h"

// A short text that floats over the game for three seconds. Of several texts, each is shown once, one after
// the other in alphabetical order.
class TipPromoptUI : public engine::UILayer {
  public:
    explicit TipPromoptUI(std::string text) : text_(std::move(text)) {}
    static void showTipWithInfoAndParent(const std::string& text);

    bool init() override;
    void onEnter() override;

  private:
    static void showTip();
    void removeOneself();
    std::string text_;
};
