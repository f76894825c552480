#include "shell/tutorial/CGuildLayer.h"

CGuildLayer::CGuildLayer(int guideId) : step_(guideId) {}

void CGuildLayer::onEnter() {
    Layer::onEnter();
    removeFromParent();
}
