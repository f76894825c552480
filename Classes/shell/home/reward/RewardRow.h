#pragma once

#include <memory>
#include <string>

#include "engine/ui/Widgets.h"

// Puts a picture and, to the right of it, a text into a panel; `at` is the middle of the picture's left edge.
inline void addRewardRow(engine::Widget& panel, const std::shared_ptr<engine::ImageView>& picture,
                         const std::string& text, engine::Point at) {
    constexpr float Gap = 40;
    picture->setAnchor({0, 0.5f});
    picture->setPosition(at);
    panel.addChild(picture);

    const auto label = std::make_shared<engine::Label>(text, 20);
    label->setAnchor({0, 0.5f});
    label->setPosition({at.x + picture->size().width * picture->scaleX + Gap, at.y});
    panel.addChild(label);
}
