#include "core/ui/NetWorkWaitLayer.h"

#include "core/constants/NetCode.h"
#include "core/feature/Texts.h"
#include "core/platform/ResolutionAdapter.h"
#include "engine/scene/Director.h"
#include "engine/scene/Sprite.h"
#include "engine/services/NotificationCenter.h"
#include "engine/ui/Widgets.h"

bool NetWorkWaitLayer::init() {
    if (!UILayer::init()) return false;
    const engine::Point center = ResolutionAdapter::getInstance().center();

    const auto shade = engine::create<engine::Layer>();
    shade->color = {0, 0, 0};
    shade->opacity = 160;
    addChild(shade);

    const auto spinner = std::make_shared<engine::Sprite>("loading.png");
    spinner->setPosition(center);
    spinner->run(engine::repeatForever(engine::rotateBy(1, 360)));
    addChild(spinner);

    const auto text = std::make_shared<engine::Label>(feature::languageText("NETWORK_WAIT_TIP"), 30);
    text->fontName = "MSYH";
    text->color = {12, 194, 216};
    text->setPosition(center - engine::Point{0, 80});
    addChild(text);
    return true;
}

void NetWorkWaitLayer::onEnter() {
    UILayer::onEnter();
    touchBlock_ = engine::Director::instance().blockTouches();
    engine::NotificationCenter::instance().add(weak_from_this(), NetCode::G_NET_ERROR,
                                               [this](engine::AnyRef requestTag) { netStop(requestTag); });
}

void NetWorkWaitLayer::onExit() {
    engine::NotificationCenter::instance().remove(shared_from_this().get(), NetCode::G_NET_ERROR);
    touchBlock_.reset();
    UILayer::onExit();
}

void NetWorkWaitLayer::netStop(engine::AnyRef requestTag) {
    touchBlock_.reset();
    engine::NotificationCenter::instance().post(NetCode::G_NET_ERROR_SHOW_DIALOG, requestTag);
}
