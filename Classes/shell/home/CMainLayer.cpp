/*
 * Runs the city map: a touched district opens as a close-up, a touched building raises its sign,
 * and a tapped sign opens the place. Widgets are found by name, and their tags carry the district
 * or place number, so the layout and this code must agree on both. The open district is kept in
 * the mediator, so that a later home screen can return to it. Map movement and rewards are passed
 * on to life_ and rewards_, which init creates and the other methods use without a check.
 */
#include "shell/home/CMainLayer.h"

#include <utility>

#include "core/constants/Res.h"
#include "core/data/RandomNumber.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/platform/MusicManager.h"
#include "engine/scene/Sprite.h"
#include "engine/services/NotificationCenter.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"
#include "shell/home/CMainModuleFacade.h"
#include "shell/home/Places.h"
#include "shell/home/life/CityLife.h"
#include "shell/home/reward/RewardPanel.h"
#include "shell/tutorial/TutorialProgress.h"

namespace {

constexpr const char* Layout = "MainUI.json";
constexpr int DistrictCount = 6;

// Where the close-up looks to, by district.
constexpr engine::Point Focus[DistrictCount] = {{894, 964},  {448, 1545}, {1017, 1540},
                                                {1778, 714}, {1898, 77},  {0, 1840}};

// A building and the sign that names its place are two buttons: "btn_home" and "btn_home_1".
bool isSign(const engine::Widget& button) {
    // The search begins at index 1 and matches anywhere in the name, so a building called
    // "btn_x_10" would be taken for a sign too.
    return button.name.find("_1", 1) != std::string::npos;
}

struct Building {
    const char* name;
    bool isOpen;
};

// Pairs a building with whether it is of use to this player. The career agent and the player's own
// company exclude each other, as both hang on hasEnterprise. Buildings that aren't listed here are
// left alone by hiddenAllButton.
std::vector<Building> personalBuildings(const CPlayer& player) {
    return {{"btn_commerce", player.enterprise != "-1"},
            {"btn_careerAgent", !player.hasEnterprise()},
            {"btn_inc", player.hasEnterprise()},
            {"btn_work", player.hasEnterprise() || player.hasWork()},
            {"btn_home", player.houses != 0}};
}

}  // namespace

CMainLayer::CMainLayer(std::weak_ptr<feature::ScreenMediator> mediator) : Screen(std::move(mediator)) {}
CMainLayer::~CMainLayer() = default;

bool CMainLayer::init() {
    if (!Screen::init() || !load(Layout)) return false;
    bindDistricts();
    bindTaskBoard();
    // Districts count from 1, so 0 matches none and all signs start hidden.
    hiddenAllButton(0);
    feature::setShown(find<engine::Widget>("sv_land"), false);
    for (const char* name : {"balloon", "ClockCircle", "Animation0"})
        engine::playLayoutAnimation(Layout, name);
    life_ = std::make_unique<CityLife>(*this);
    rewards_ = std::make_unique<RewardPanel>(*this);
    return true;
}

void CMainLayer::bindDistricts() {
    for (const char* name : {"btn_house", "btn_career", "btn_consume", "btn_ent", "btn_battle", "btn_assn"})
        if (const auto button = find<engine::Widget>(name))
            button->onTouch([this](engine::Widget& district, engine::TouchEvent event) {
                onClickMainButton(district, event);
            });
    // The sign reacts to a tap, the building to whatever touch event comes, so the sign is already
    // up when the finger goes down.
    forEachBuilding([&](int, const std::shared_ptr<engine::Widget>& button) {
        if (isSign(*button))
            feature::onTap(button, [this](engine::Widget& sign) { onClickSubButton(sign.tag); });
        else
            button->onTouch([this](engine::Widget& building, engine::TouchEvent) { onClickBtn(building); });
    });
}

void CMainLayer::onClickMainButton(const engine::Widget& district, engine::TouchEvent event) {
    if (event == engine::TouchEvent::Began) MusicManager::getInstance().playButtonMusic(0);
    // A cancelled touch counts like an ended one: a finger that slides off the button still opens
    // the district. The sound came earlier, with Began.
    if (event != engine::TouchEvent::Ended && event != engine::TouchEvent::Cancelled) return;
    feature::continueGuide();
    showAndHidePanel(district.tag);
}

// The sign of a building comes up when the building is touched.
void CMainLayer::onClickBtn(const engine::Widget& building) {
    feature::setShown(find<engine::Widget>(building.name + "_1"), true);
}

void CMainLayer::forEachBuilding(
    const std::function<void(int district, const std::shared_ptr<engine::Widget>& button)>& visit) {
    // A missing panel is skipped. Only buttons directly in the panel are visited, so one nested
    // deeper would get neither a handler nor its turn at hiding.
    for (int district = 1; district <= DistrictCount; district++) {
        const auto panel = find<engine::Widget>("Panel_" + std::to_string(district));
        if (!panel) continue;
        for (const auto& child : panel->children())
            if (const auto button = std::dynamic_pointer_cast<engine::Button>(child)) visit(district, button);
    }
}

void CMainLayer::bindTaskBoard() {
    onTap("btn_game", [this](engine::Widget& sender) { onClickSubButton(sender.tag); });
    const auto place = find<engine::Widget>("task_iconbg");
    const auto board = find<engine::Widget>("btn_bg");
    if (!place || !board) return;
    const auto figure = engine::create<engine::Armature>(Res::TIGER_ANIMATION_NAME);
    figure->play(0);
    figure->setAnchor({1, 0.5f});
    figure->setPosition(place->position());
    board->addChild(figure, 1);
}

void CMainLayer::onEnter() {
    Screen::onEnter();
    MusicManager& music = MusicManager::getInstance();
    music.preLoadBackGroundMusicWithFileName(MusicManager::MainMusic);
    music.playBackgroundMusic(MusicManager::MainMusic, true, false);
    life_->start();

    const auto mediator = mainMediator();
    // The district left open on the previous home screen is opened again, and the news isn't asked
    // for in that case. Otherwise it is asked for only once the player is past the tutorial.
    if (mediator && mediator->openDistrict != 0) return showAndHidePanel(mediator->openDistrict);
    const auto player = DataSource::getInstance().getPlayer();
    if (player && player->guideId > LastTutorialGuide) notify(MainNote::GetTodayNews);
}

void CMainLayer::showAndHidePanel(int district) {
    // Keeps Focus[district - 1] within the array, since the number comes from a widget's tag or
    // from the mediator.
    if (district < 1 || district > DistrictCount) return;
    if (const auto mediator = mainMediator()) mediator->openDistrict = district;
    feature::setShown(find<engine::Widget>("ivFliter"), true);
    if (const auto view = find<engine::ScrollView>("sv_land")) {
        feature::setUsable(view, true);
        feature::setShown(view, true);
        const auto [x, y] = Focus[district - 1];
        // The focus is turned into percentages of the inner size: with an inner width of 2000,
        // district 1 jumps to 100 * 894 / 2000 = 44.7 across.
        view->jumpTo(100 * x / view->innerSize().width, 100 * y / view->innerSize().height);
    }
    hiddenAllButton(district);

    const auto player = DataSource::getInstance().getPlayer();
    // SendTempPoint measures where the sign is on the screen, so it has to run after the jump
    // above and after hiddenAllButton has shown the sign.
    if (player && player->isGuilding) once("tutorial pointer", 0.1f, [this] { SendTempPoint(); });
    life_->startBalloons();
    // Social tips are asked for once per home screen, with the first district that opens; the
    // exchange clears the flag in the same step.
    if (std::exchange(firstDistrict_, false)) notify(MainNote::GetSocialTips);
}

// Only the open district's signs are shown; buildings that mean nothing to the player aren't.
void CMainLayer::hiddenAllButton(int district) {
    // This pass goes first. It shows all signs of the open district, and the loop below then takes
    // back those of closed buildings; the other way round they would reappear.
    forEachBuilding([&](int home, const std::shared_ptr<engine::Widget>& button) {
        if (isSign(*button)) feature::setShown(button, home == district);
    });
    const auto player = DataSource::getInstance().getPlayer();
    // Without a player the signs are still sorted by district, but the personal buildings keep the
    // state they have.
    if (!player) return;
    for (const auto& [name, isOpen] : personalBuildings(*player)) {
        feature::setShown(find<engine::Widget>(name), isOpen);
        if (!isOpen) feature::setShown(find<engine::Widget>(std::string(name) + "_1"), false);
    }
}

void CMainLayer::onClickSubButton(int tag) {
    feature::continueGuide();
    openPlace(tag);
}

// The tutorial points at a place's sign; the close-up then stays where it is.
void CMainLayer::SendTempPoint() {
    const auto player = DataSource::getInstance().getPlayer();
    const int step = player ? player->clientGuildId : 0;
    // Only steps 5 and 8 have a sign to point at; at other steps, or without a player, the method
    // ends before it touches the close-up.
    const char* name = step == 5 ? "btn_house_agency_1" : step == 8 ? "btn_out_space_1" : nullptr;
    const auto sign = name ? find<engine::Widget>(name) : nullptr;
    if (!sign) return;
    if (const auto view = find<engine::ScrollView>("sv_land")) view->setTouchable(false);
    // The anchor point in the sign's own coordinates: a sign of 100 by 40 with its anchor at 0.5,
    // 0.5 gives (50, 20), which is then turned into world coordinates.
    const engine::Point middle =
        sign->toWorld({sign->anchor().x * sign->size().width, sign->anchor().y * sign->size().height});
    if (middle.x < 0 || middle.y < 0) return;  // two coordinates in one number can't be negative
    // Fractions are cut off, then x takes the digits above the last four: (640.7, 360.2) becomes
    // 6400360. This can be taken apart again only while y is below 10000. The observers get a
    // pointer to a local, which is valid only until this method returns.
    const int packed = static_cast<int>(middle.x) * 10000 + static_cast<int>(middle.y);
    engine::NotificationCenter::instance().post("TEMPPOINT", &packed);
}

void CMainLayer::showSocialTipMsg(const std::vector<std::string>& texts) {
    // An empty list would leave randomBelow nothing to choose from and texts no element to show.
    if (texts.empty()) return;
    feature::setText(this, "social_tip_label", texts[randomBelow(static_cast<int>(texts.size()))]);
    setSocialTipShown(true);
    onTap("close_social_tip_btn", [this] { onClickCloseSocialTipBtn(); });
    // Ends the tip the same way as the close button does, after 30 seconds.
    once("social tip", 30, [this] { onClickCloseSocialTipBtn(); });
}

void CMainLayer::setSocialTipShown(bool shown) {
    feature::setShown(find<engine::Widget>("social_tip_bg"), shown);
    feature::setShown(find<engine::Widget>("close_social_tip_btn"), shown);
}

void CMainLayer::dynamicInfoRes(const CTodayTrend& trend) {
    life_->dynamicInfoRes(trend);
}

void CMainLayer::getRewardUpdateRes(const GrantedReward& reward) {
    rewards_->getRewardUpdateRes(reward);
}
