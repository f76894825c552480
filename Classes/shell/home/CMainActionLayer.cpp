/*
 * Shows the arrival in the city and ends it with P_BACK_HOME, on which CMainMediator puts up the
 * home screen. The saved flag isPlayedAnimation picks the way there. While it is unset, init
 * starts the introduction, whose last action calls gotoMainLayer; once it is set, onEnter calls
 * gotoMainLayer at once.
 */
#include "shell/home/CMainActionLayer.h"

#include "core/modules/PipeCode.h"
#include "engine/services/Settings.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Widgets.h"
#include "shell/home/life/CityTraffic.h"

namespace {

constexpr const char* ArrivalLayout = "MainActionUI.json";

bool wasPlayed() {
    return engine::Settings::instance().getBool("isPlayedAnimation");
}

}  // namespace

CMainActionLayer::CMainActionLayer(std::weak_ptr<feature::ScreenMediator> mediator)
    : Screen(std::move(mediator)) {}
CMainActionLayer::~CMainActionLayer() = default;

bool CMainActionLayer::init() {
    if (!Screen::init() || !load(ArrivalLayout)) return false;
    // The text grows to the right while it loads.
    if (const auto loading = find<engine::Label>("loading_label")) {
        // The anchor goes from the middle to the left edge, so the position moves back by half the
        // width to keep the text in place: x 300 with a width of 80 becomes 260.
        loading->setPosition(loading->position() - engine::Point{loading->size().width / 2, 0});
        loading->setAnchor({0, 0.5f});
    }
    engine::playLayoutAnimation(ArrivalLayout, "balloon");
    traffic_ = std::make_unique<CityTraffic>(*this);
    every("actionUpdate", 1, [this] { traffic_->bigPlaneUpdate(); });
    if (!wasPlayed()) playIntroduction();
    return true;
}

void CMainActionLayer::onEnter() {
    Screen::onEnter();
    if (wasPlayed()) gotoMainLayer();
}

void CMainActionLayer::playIntroduction() {
    const auto panel = find<engine::Widget>("info_panel");
    const auto place = find<engine::Widget>("info_img");
    if (panel && place) {
        auto text = std::make_shared<engine::ImageView>("main_action_info.png");
        text->setAnchor({0.5f, 1});
        text->setPosition(place->position());
        panel->addChild(text);
        // The text's upper edge climbs to the top of the panel in 8 seconds and fades in 2, so it
        // is gone when the title starts to grow at second 10.
        text->run(engine::sequence(
            {engine::moveTo(8, {place->position().x, panel->size().height}), engine::fadeOut(2)}));
    }

    auto title = std::make_shared<engine::ImageView>("main_action_title.png");
    title->setScale(0);
    // The steps add up to 10 + 2 + 0.5 + 4 = 16.5 seconds. The call has to stay last: it is the
    // introduction's only way on to the home screen.
    title->run(
        engine::sequence({engine::delay(10), engine::scaleTo(2, 1.2f, 1.2f), engine::scaleTo(0.5f, 1, 1),
                          engine::fadeOut(4), engine::call([this] { gotoMainLayer(); })}));
    if (const auto parent = find<engine::Widget>("title_img"))
        parent->addChild(title);
    else
        addChild(title);
}

void CMainActionLayer::gotoMainLayer() {
    feature::setShown(find<engine::Widget>("bg_panel"), false);
    feature::setShown(find<engine::Widget>("schedule_img"), true);
    // Without this the timer from init would go on moving the plane each second.
    cancelTimer("actionUpdate");
    notify(PipeCode::P_BACK_HOME);
}
