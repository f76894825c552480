#pragma once

#include <string>

#include "engine/ui/UILayer.h"
#include "engine/ui/Widgets.h"

// A dialog of any layout with a text and a button or two: "Tip2UI.json" has title, body and one button,
// "Tip5UI.json" title, main title and body. It is added to a screen, or shown with feature::showTip().
//
//   auto tip = TipUI::createWithJson("Tip2UI.json");
//   tip->setBody(question);
//   tip->onConfirm([this] { notify(1005); });
//   addChild(tip);
class TipUI : public engine::UILayer {
  public:
    static std::shared_ptr<TipUI> createWithJson(const std::string& layout);
    explicit TipUI(std::string layout) : layout_(std::move(layout)) {}
    bool init() override;

    void setTitle(const std::string& text);
    void setMainTitle(const std::string& text);
    void setBody(const std::string& text);

    // The action button, or null. It closes the dialog unless it is given something else to do.
    std::shared_ptr<engine::Button> getButton1() const { return findOptional<engine::Button>("btn_1"); }
    void setButton1Text(const std::string& text);
    // Closes the dialog, then calls the action.
    void onConfirm(std::function<void()> action);

  private:
    std::string layout_;
};
