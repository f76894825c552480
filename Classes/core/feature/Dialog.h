#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <utility>

#include "core/feature/Widgets.h"

namespace feature {

// A layout that lies over a screen. Its steps search below it alone, and do nothing when there is none:
//
//   openPopup("WorkPromptUI8.json")
//       .fill("content", price, name)
//       .onTap("confirmButton", [this] { work(); });
class Dialog {
  public:
    Dialog(std::shared_ptr<engine::Widget> root = nullptr) : root_(std::move(root)) {}

    explicit operator bool() const { return root_ != nullptr; }
    operator const std::shared_ptr<engine::Widget>&() const { return root_; }
    engine::Widget* get() const { return root_.get(); }
    engine::Widget& operator*() const { return *root_; }
    engine::Widget* operator->() const { return root_.get(); }

    template <class Text>
    const Dialog& text(std::string_view label, const Text& text) const {
        setText(get(), label, text);
        return *this;
    }
    // Fills the label's own layout text with the values.
    template <class... Values>
    const Dialog& fill(std::string_view label, Values&&... values) const {
        fillText(get(), label, std::forward<Values>(values)...);
        return *this;
    }
    const Dialog& show(std::string_view widget, bool shown) const {
        if (root_) setShown(root_->find<engine::Widget>(widget), shown);
        return *this;
    }
    const Dialog& onTap(std::string_view widget, TapAction action, Sound sound = Sound::Button) const {
        if (root_) feature::onTap(root_->find<engine::Widget>(widget), std::move(action), sound);
        return *this;
    }
    const Dialog& onQuietTap(std::string_view widget, TapAction action) const {
        return onTap(widget, std::move(action), Sound::None);
    }

  private:
    std::shared_ptr<engine::Widget> root_;
};

}  // namespace feature
