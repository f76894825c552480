#include "core/feature/Widgets.h"

#include "core/platform/MusicManager.h"

namespace feature {

void setText(const engine::Node* root, std::string_view label, const std::string& text) {
    if (!root) return;
    if (auto found = root->find<engine::Label>(label)) found->setText(text);
}

void setText(const engine::Node* root, std::string_view label, int number) {
    setText(root, label, std::to_string(number));
}

void onTap(const std::shared_ptr<engine::Widget>& widget, TapAction action, Sound sound) {
    if (!widget) return;
    widget->onTouch([action = std::move(action), sound](engine::Widget& sender, engine::TouchEvent event) {
        if (event == engine::TouchEvent::Began && sound == Sound::Button)
            MusicManager::getInstance().playButtonMusic(0);
        if (event == engine::TouchEvent::Began && sound == Sound::Prompt)
            MusicManager::getInstance().playPromoptMusic(0);
        if (event == engine::TouchEvent::Ended && sound == Sound::ButtonAtEnd)
            MusicManager::getInstance().playButtonMusic(0);
        if (event == engine::TouchEvent::Ended) action(sender);
    });
}

void onQuietTap(const std::shared_ptr<engine::Widget>& widget, TapAction action) {
    onTap(widget, std::move(action), Sound::None);
}

std::shared_ptr<engine::TextField> addInput(const engine::Node* root, std::string_view placeholder,
                                            std::string name, std::string background) {
    const auto label = root ? root->find<engine::Label>(placeholder) : nullptr;
    if (!label) return nullptr;
    auto input = std::make_shared<engine::TextField>();
    input->name = std::move(name);
    input->background = std::move(background);
    input->placeholder = label->text();
    input->setAnchor(label->anchor());
    input->setPosition(label->position());
    input->setSize(label->size());
    label->visible = false;
    label->parent()->addChild(input);
    return input;
}

void setShown(const std::shared_ptr<engine::Widget>& widget, bool shown) {
    if (!widget) return;
    widget->visible = shown;
    widget->enabled = shown;
}

void setUsable(const std::shared_ptr<engine::Widget>& widget, bool usable) {
    if (!widget) return;
    widget->setTouchable(usable);
    widget->bright = usable;
}

}  // namespace feature
