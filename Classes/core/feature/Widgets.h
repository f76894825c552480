#pragma once

#include <concepts>
#include <functional>
#include <string_view>
#include <utility>

#include "engine/ui/Widgets.h"

// Small steps on the widgets of a layout. Each takes the node to search below and a widget's name, and does
// nothing when either is missing.
namespace feature {

enum class Sound { None, Button, Prompt, ButtonAtEnd };

void setText(const engine::Node* root, std::string_view label, const std::string& text);
void setText(const engine::Node* root, std::string_view label, int number);

// Fills the label's own layout text with the values.
template <class... Arguments>
void fillText(const engine::Node* root, std::string_view label, Arguments&&... arguments) {
    if (!root) return;
    if (auto found = root->find<engine::Label>(label)) found->fill(std::forward<Arguments>(arguments)...);
}

// What a touch does, with or without a look at the widget that was touched.
class TapAction {
  public:
    TapAction(std::nullptr_t = nullptr) {}
    template <class Action>
    requires std::invocable<Action&> TapAction(Action action)
        : act_([action = std::move(action)](engine::Widget&) mutable { action(); }) {}
    template <class Action>
    requires std::invocable<Action&, engine::Widget&> TapAction(Action action) : act_(std::move(action)) {}

    void operator()(engine::Widget& touched) const {
        if (act_) act_(touched);
    }

  private:
    std::function<void(engine::Widget&)> act_;
};

// Acts when a touch ends on the widget; the sound is played when the touch begins, except for ButtonAtEnd.
void onTap(const std::shared_ptr<engine::Widget>& widget, TapAction action, Sound sound = Sound::Button);
void onQuietTap(const std::shared_ptr<engine::Widget>& widget, TapAction action);

// Puts a field in the place of a layout's label, whose text becomes the field's hint.
std::shared_ptr<engine::TextField> addInput(const engine::Node* root, std::string_view placeholder,
                                            std::string name, std::string background = {});

// Shows and enables a widget, or hides and disables it.
void setShown(const std::shared_ptr<engine::Widget>& widget, bool shown);
// Makes a button touchable and bright, or neither.
void setUsable(const std::shared_ptr<engine::Widget>& widget, bool usable);

}  // namespace feature
