/*
 * Sets up a brown band, 50 high and one unit narrower than the design width, and leaves it hidden.
 */
#include "shell/scene/CSysMsgLayer.h"

#include "core/platform/ResolutionAdapter.h"

bool CSysMsgLayer::init() {
    if (!Layer::init()) return false;
    const auto& screen = ResolutionAdapter::getInstance();
    color = {94, 38, 18};
    opacity = 100;
    setSize({screen.designWidth - 1, 50});
    setPosition({0, screen.designHeight - 1 - 150});
    visible = false;
    return true;
}
