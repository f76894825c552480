#include "shell/home/reward/RewardPanel.h"

#include <algorithm>
#include <ctime>

#include "core/constants/NetCode.h"
#include "core/data/DateUtil.h"
#include "core/data/RandomNumber.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "engine/base/Log.h"
#include "engine/services/NotificationCenter.h"
#include "shell/home/CMainLayer.h"
#include "shell/home/reward/CMainRewardLayer.h"
#include "shell/home/reward/CRewardInfoClass.h"

namespace {

constexpr const char* OnlineLabel = "info1_label";

// What was drawn here stays open only when no box holds what the server gave.
void openGiven(std::vector<DrawnReward>& boxes, const GrantedReward& reward) {
    const auto isGiven = [&reward](const DrawnReward& box) {
        return box.prize == reward.gold || box.prize == reward.diamond ||
               std::ranges::count(reward.items, box.prize, &GrantedReward::Item::id) > 0;
    };
    if (std::ranges::none_of(boxes, isGiven)) return;
    for (DrawnReward& box : boxes) box.won = isGiven(box);
}

}  // namespace

RewardPanel::RewardPanel(CMainLayer& home) : home_(home) {
    struct DialogButton {
        const char* name;
        int kind;
    };
    for (const auto& [name, kind] : {DialogButton{"online_reward_btn", RewardKind::Online},
                                     DialogButton{"login_reward_btn", RewardKind::Login},
                                     DialogButton{"win_reward_btn", RewardKind::Win},
                                     DialogButton{"exchange_reward_btn", RewardKind::GiftCode}}) {
        const auto button = home.find<engine::Widget>(name);
        if (!button) continue;
        button->tag = kind;
        feature::onTap(button, [this](engine::Widget& sender) { onClickRewardButton(sender.tag); });
    }
    for (const int kind : {RewardKind::Online, RewardKind::Login, RewardKind::Win})
        setPanelShown(kind, false);
    engine::NotificationCenter::instance().add(home.weak_from_this(), NetCode::G_UPDATE_REWARD_INFO,
                                               [this](engine::AnyRef object) {
                                                   if (const auto* state = object.as<const CRewardInfo>())
                                                       rewardInfoRes(*state);
                                               });
    returnMainSetButton();
}

void RewardPanel::setPanelShown(int type, bool shown) {
    feature::setShown(home_.find<engine::Widget>("reward" + std::to_string(type) + "_panel"), shown);
}

void RewardPanel::returnMainSetButton() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    for (const CRewardInfo& state : player->rewardInfos) updateRewardButton(state);
}

void RewardPanel::rewardInfoRes(const CRewardInfo& state) {
    engine::log("this type is %d,this ok is %d, condition %d", state.type, state.ok, state.condition);
    updateRewardButton(state);
}

void RewardPanel::updateRewardButton(const CRewardInfo& state) {
    const std::string label = "info" + std::to_string(state.type) + "_label";
    const int condition = CRewardInfoClass::getRewardInfo(state.type, state.id).condition;
    setPanelShown(state.type, state.type != RewardKind::Online && state.type != RewardKind::Login);

    if (state.type == RewardKind::Online) {
        countdown_ = state.ok ? 0 : state.condition;
        if (!state.ok) home_.every("countDownReward", 1, [this] { countDownReward(); });
    }
    if (state.ok)
        feature::setText(&home_, label, feature::languageText("GET_REWARD_TITLE"));
    else if (state.type == RewardKind::Online)
        feature::setText(&home_, label, DateUtil::minuteAndSecond(countdown_));
    else if (state.type == RewardKind::Login)
        feature::setText(&home_, label, feature::languageText("REWARD_LOGIN_INFO", condition));
    else if (state.type == RewardKind::Win)
        feature::setText(&home_, label, feature::languageText("REWARD_WIN_INFO", condition));
}

void RewardPanel::countDownReward() {
    if (countdown_ <= 0) {
        feature::setText(&home_, OnlineLabel, feature::languageText("GET_REWARD_TITLE"));
        return;
    }
    --countdown_;
    feature::setText(&home_, OnlineLabel, DateUtil::minuteAndSecond(countdown_));
    if (const auto player = DataSource::getInstance().getPlayer())
        for (CRewardInfo& state : player->rewardInfos)
            if (state.type == RewardKind::Online) state.condition = countdown_;
}

void RewardPanel::onClickRewardButton(int kind) {
    if (const auto open = dialog_.lock()) open->removeFromParent();
    const auto dialog = engine::create<CMainRewardLayer>(home_.mainMediator(), kind);
    if (!dialog) return;
    dialog_ = dialog;
    home_.addChild(dialog);
}

void RewardPanel::getRewardUpdateRes(const GrantedReward& reward) {
    const auto player = DataSource::getInstance().getPlayer();
    if (player && !std::ranges::count(player->rewardInfos, reward.type, &CRewardInfo::type))
        setPanelShown(reward.type, false);
    if (reward.type == RewardKind::Online) updateDrawRewardView(reward);
    const auto dialog = dialog_.lock();
    if (dialog && reward.type != RewardKind::GiftCode) dialog->turnConfirmIntoClose();
}

void RewardPanel::updateDrawRewardView(const GrantedReward& reward) {
    std::vector<DrawnReward> draw = CRewardInfoClass::randRewardInfo(reward.type, reward.id);
    openGiven(draw, reward);
    srand48(std::time(nullptr));
    const int count = static_cast<int>(draw.size());
    for (int i = 0; i < count; ++i) std::swap(draw[randomBelow(count)], draw[randomBelow(count)]);
    if (const auto dialog = dialog_.lock()) dialog->showDraw(draw);
    if (const auto mediator = home_.mainMediator()) mediator->latestDraw = std::move(draw);
}
