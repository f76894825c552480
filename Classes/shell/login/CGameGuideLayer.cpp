#include "shell/login/CGameGuideLayer.h"

#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/platform/ResolutionAdapter.h"
#include "engine/scene/Sprite.h"

using namespace engine;  // the actions

namespace {

void jumpToLoginPage() {
    PipeManager::getInstance().startUpModule(ModuleId::Load);
}

ActionPtr moveAndFadeOut(Point target) {
    return spawn({moveTo(1, target), fadeOut(1)});
}

}  // namespace

bool CGameGuideLayer::init() {
    if (!Screen::init()) return false;
    const Point centre = ResolutionAdapter::getInstance().center();
    const auto logo = std::make_shared<Sprite>("company_logo.png");
    const auto title = std::make_shared<Sprite>("company_name.png");
    const float half = logo->size().height / 2;
    logo->name = "company_logo";
    title->name = "company_name";
    logo->setPosition({centre.x, centre.y + half + 50});
    title->setPosition({centre.x, centre.y - half - 100});
    addChild(logo);
    addChild(title);

    logo->run(sequence({scaleTo(1, 1.2f, 1.2f), rotateBy(2, 360), scaleTo(1, 1, 1),
                        moveAndFadeOut({centre.x, centre.y + half - 50})}));
    title->run(sequence({spawn({moveTo(1, centre), fadeIn(1)}), delay(3),
                         moveAndFadeOut({centre.x, centre.y - 100}), call(jumpToLoginPage)}));
    return true;
}

bool CGameGuideLayer::onTouchBegan(const Touch& touch) {
    jumpToLoginPage();
    Screen::onTouchBegan(touch);
    return true;
}
