#include "core/ui/DoorLayer.h"

#include "core/platform/ResolutionAdapter.h"

bool DoorLayer::init(int moduleId, const std::string& layout) {
    if (!Screen::init() || !load(layout)) return false;
    moduleId_ = moduleId;
    if (const auto panel = find("panel")) {
        const ResolutionAdapter& screen = ResolutionAdapter::getInstance();
        panel->setAnchor({0, 0.5f});
        panel->setPosition({screen.rightX, screen.topY * 0.5f});
        feature::onTap(panel->findOptional<engine::Button>("btn_doorLayer_back"),
                       [this] { onClickLeftButton(); });
    }
    slidePanel(true);
    return true;
}

void DoorLayer::slidePanel(bool in) {
    const auto panel = findOptional("panel");
    if (!panel || moving_ || panelIsIn_ == in) return;
    moving_ = true;
    panelIsIn_ = in;
    const float width = ResolutionAdapter::getInstance().designWidth;
    panel->run(engine::sequence({engine::moveBy(0.1f, {in ? -width : width, 0}), engine::call([this] {
                                     moving_ = false;
                                     feature::continueGuide();
                                 })}));
}

void DoorLayer::onClickLeftButton() {
    feature::continueGuide();
    feature::goHome(moduleId_);
}
