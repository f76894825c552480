#pragma once

#include <functional>
#include <string>

#include "engine/ui/Widgets.h"

struct UiCreateFunction {
    // A button for dialogs that are built without a layout. It makes no sound.
    static std::shared_ptr<engine::Button> createUIMenuItem(const std::string& normalFrame,
                                                            const std::string& selectedFrame,
                                                            std::function<void()> action, engine::Size size,
                                                            const std::string& text);
};
