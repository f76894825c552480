/*
 * Shows the patrols left and the progress of the escort, and leads into the next patrol. Each time
 * the screen is entered it asks for the progress, which comes back through setProcessData() and
 * sets the labels and the button. progress_ is then sent along when a patrol begins. Buying
 * attempts is left to the base class, with the values and the price given here.
 */
#include "combat/duplicate/CDuplicateRoutineEscortLayer.h"

#include "combat/duplicate/DuplicateModuleFacde.h"
#include "combat/duplicate/RescueRun.h"
#include "core/constants/NetCode.h"
#include "core/data/Clamped.h"
#include "core/feature/Handover.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "engine/sdk/AnalyticsSdk.h"

namespace {

// The values for patrols in the common attempts screen; up to five can be bought.
constexpr AttemptsScreen::Kind Patrols{
    .mostBought = 5,
    .soldOutText = "DUPLICATE_PATROL_ADD_COUNT_TIP_INFO",
    .leftText = "CDUPLICATEROUTINE_ESCORT_REMAIN_TIME",
    .leftLabel = "remainTimes",
    .offerTitle = "title",
    .offerText = "content",
    .feature = DiamondNotEnoughFeatures::RoutineEscorts,
    .analyticsName = "PatrolCount",
    .buyNote = DuplicateNote::BuyPatrol,
};

}  // namespace

CDuplicateRoutineEscortLayer::CDuplicateRoutineEscortLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                                           int bought)
    : AttemptsScreen(std::move(mediator), Patrols, bought) {}

bool CDuplicateRoutineEscortLayer::init() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !Screen::init() || !load("DuplicateDailyPatrolLayer1.json")) return false;
    onTap("back_btn", [this] { notify(DuplicateNote::ShowDoor); });
    bindHome(ModuleId::Duplicate);
    onTap("addDiamandButton", [this] { offerAttempt(); });
    onTap("beginPatrolBtn", [this] { beginPatrol(); });
    showLeft(player->convoyCount);
    feature::fillText(this, "willpowerLable", player->personality_attr);
    // The tutorial begins the patrol for the player, whatever it costs.
    onEvent(NetCode::G_BEGINESCORT, [this] { notify(DuplicateNote::ShowPatrol, &progress_); });
    return true;
}

void CDuplicateRoutineEscortLayer::onEnter() {
    AttemptsScreen::onEnter();
    feature::continueGuide();
    // The answer reaches setProcessData() through the mediator; until then progress_ keeps its
    // earlier value, at first 0.
    notify(DuplicateNote::GetEscortProgress);
}

int CDuplicateRoutineEscortLayer::price() const {
    // The price rises by 5 with each purchase: 5 with none bought, 20 with three. Widening comes
    // before the addition, so a huge count cannot overflow.
    return clamped((std::int64_t{bought()} + 1) * 5);
}

void CDuplicateRoutineEscortLayer::setProcessData(const int& progress) {
    // A negative value counts as the first enemy, while 0 means that no escort is under way: -1
    // becomes 1, and 0 and 4 stay.
    progress_ = progress < 0 ? 1 : progress;
    const bool isUnderWay = progress_ > 0;
    for (const char* label : {"schedulLableTitle", "schedulLableValue"})
        if (const auto found = find<engine::Label>(label)) found->visible = isUnderWay;
    // Skipped at 0, when both labels are hidden anyway.
    if (isUnderWay) showEscortProgress(*this, progress_);
    if (const auto button = find<engine::Button>("beginPatrolBtn"))
        button->setImages(isUnderWay ? "duplicate_continue_patrol.png" : "duplicate_begin_patrol.png");
}

void CDuplicateRoutineEscortLayer::beginPatrol() {
    constexpr int WillToPatrol = 5;
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    // Attempts are tested before willpower, so a player short of both is first offered an attempt.
    // Willpower of exactly 5 is enough.
    if (left() <= 0) {
        openPopup("DuplicatePromptUI3.json").onTap("addButton", [this] { offerAttempt(); });
    } else if (player->personality_attr < WillToPatrol) {
        openPopup("DuplicatePromptUI4.json").onTap("btn_cost", [this] {
            feature::leaveForBusinessDistrict(shared_from_this(), ModuleId::Duplicate,
                                              feature::Refill::Personality);
        });
    } else {
        AnalyticsSdk::event("PATROL", {{"playname", player->name}});
        // Sends the address of the member, which the patrol screen receives as its progress.
        notify(DuplicateNote::ShowPatrol, &progress_);
    }
}

void showEscortProgress(const engine::Node& screen, int progress) {
    // A label in the layout holds the pattern, which is filled with the number and the name of the
    // enemy at that number. Without that label the text stays as it is.
    const auto format = screen.find<engine::Label>("schedulLableValue_hiden");
    if (format)
        feature::setText(&screen, "schedulLableValue",
                         engine::formatText(format->format(), progress, enemyName(CapitalPatrol, progress)));
}
