#pragma once

#include <string>

#include "engine/ui/UILayer.h"
#include "engine/ui/Widgets.h"

// What a prompt says, and up to two buttons of the sender's (UiCreateFunction makes them). A second button
// needs a first.
struct PromptData {
    std::string title, content;
    std::shared_ptr<engine::Button> first, second;
};

// A dialog that is built without a layout. Nothing below it can be touched, and any of its buttons closes it.
class PromptLayer : public engine::UILayer {
  public:
    explicit PromptLayer(PromptData data) : data_(std::move(data)) {}
    bool init() override;
    bool onTouchBegan(const engine::Touch& touch) override;
    void onTouchEnded(const engine::Touch& touch) override;

  private:
    void setPromtpDialog();
    PromptData data_;
};
