#include "core/ui/UiCreateFunction.h"

#include "core/constants/Res.h"
#include "core/feature/Widgets.h"

std::shared_ptr<engine::Button> UiCreateFunction::createUIMenuItem(const std::string& normalFrame,
                                                                   const std::string& selectedFrame,
                                                                   std::function<void()> action,
                                                                   engine::Size size,
                                                                   const std::string& text) {
    const auto button = std::make_shared<engine::Button>();
    button->setImages(normalFrame, selectedFrame, Res::COMMON_BUTTON4_N);
    button->setSize(size);
    button->title = text;
    feature::onQuietTap(button, [action = std::move(action)] {
        if (action) action();
    });
    return button;
}
