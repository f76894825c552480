/*
 * Shows the rescue task picked for the level of the player's robot and starts it alone or by way
 * of the invitation. init() starts the shared run afresh, checkTask() tests willpower and
 * attempts, and the prompt then offers both ways. Each start must fill the run with begin() before
 * the map opens.
 */
#include "combat/duplicate/CDuplicateRevengeMainLayer.h"

#include "combat/duplicate/DuplicateModuleFacde.h"
#include "core/feature/Handover.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"

namespace {

// What sets rescues apart in the common attempts screen: the limit, texts, labels and purchase
// note. The patrol screen passes its own set.
constexpr AttemptsScreen::Kind Rescues{
    .mostBought = 2,
    .soldOutText = "DUPLICATE_RESCUE_ADD_COUNT_TIP_INFO",
    .leftText = "CDUPLICATEROUTINE_REVENGE_COPY_REMAIN",
    .leftLabel = "remainTimeLable",
    .offerTitle = "avenge_title",
    .offerText = "avenge_content",
    .feature = DiamondNotEnoughFeatures::RevengeEscorts,
    .analyticsName = "GlobalRescueCount",
    .buyNote = DuplicateNote::BuyRescue,
};

}  // namespace

CDuplicateRevengeMainLayer::CDuplicateRevengeMainLayer(std::weak_ptr<feature::ScreenMediator> mediator,
                                                       std::shared_ptr<RescueRun> run, int bought)
    : AttemptsScreen(std::move(mediator), Rescues, bought), run_(std::move(run)) {}

bool CDuplicateRevengeMainLayer::init() {
    const auto player = DataSource::getInstance().getPlayer();
    // These checks come before the run is overwritten, so a failed load leaves it as it was. The
    // assignment then sets the new task and resets the other fields, dropping the state of an
    // earlier rescue.
    if (!player || !Screen::init() || !load("DuplicateGlobalRescueLayer.json")) return false;
    *run_ = {.task = rescueTaskFor(player->armorInfo.level)};
    onTap("back_btn", [this] { notify(DuplicateNote::ShowDoor); });
    bindHome(ModuleId::Duplicate);
    onTap("addDiamandButton", [this] { offerAttempt(); });
    onTap("checkTaskBtn", [this] { checkTask(); });
    showLeft(player->avengeCount);
    feature::fillText(this, "willpowerLable", player->personality_attr);
    // Read from the run, so these lines must follow its reset above.
    feature::setText(this, "taskName", run_->task.name);
    feature::setText(this, "taskArea", run_->task.place());
    feature::fillText(this, "taskLeavel", run_->task.minLevel, run_->task.maxLevel);
    return true;
}

void CDuplicateRevengeMainLayer::checkTask() {
    constexpr int WillToRescue = 30;
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    // Willpower is tested first: with 29 and no attempts left, the prompt for willpower opens.
    // With 30 and none left, an attempt is offered.
    if (player->personality_attr < WillToRescue)
        openPopup("DuplicatePromptCanAllUI.json").onTap("btn_cost", [this] {
            feature::leaveForBusinessDistrict(shared_from_this(), ModuleId::Duplicate,
                                              feature::Refill::Personality);
        });
    else if (player->avengeCount <= 0)
        offerAttempt("avenge_content1");
    else
        showTask();
}

void CDuplicateRevengeMainLayer::showTask() {
    openPrompt("DuplicateGlobalRescueInfo.json")
        .text("lableInfo", run_->task.story())
        .onTap("back_btn", [this] { closePopup(); })
        .onTap("initeBtn", [this] { notify(DuplicateNote::GetFriends); })
        .onTap("selfBtn", [this] { startAlone(); });
}

void CDuplicateRevengeMainLayer::startAlone() {
    // No friends are passed. The run must be set up before the note, since the map reads it.
    run_->begin({}, "GLOBALRESCUE");
    notify(DuplicateNote::ShowMap);
}
