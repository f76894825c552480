#pragma once

#include <functional>
#include <string_view>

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

// Calls `action` when a touch ends on the widget; the sound is played when the touch begins, except
// for ButtonAtEnd.
void onTap(const std::shared_ptr<engine::Widget>& widget, std::function<void(engine::Widget&)> action,
           Sound sound = Sound::Button);

// Puts a field in the place of a layout's label, whose text becomes the field's hint.
std::shared_ptr<engine::TextField> addInput(const engine::Node* root, std::string_view placeholder,
                                            std::string name, std::string background = {});

// Shows and enables a widget, or hides and disables it.
void setShown(const std::shared_ptr<engine::Widget>& widget, bool shown);
// Makes a button touchable and bright, or neither.
void setUsable(const std::shared_ptr<engine::Widget>& widget, bool usable);

}  // namespace feature
