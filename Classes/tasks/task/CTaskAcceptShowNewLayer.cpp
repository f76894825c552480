#include "tasks/task/CTaskAcceptShowNewLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/TaskTable.h"
#include "core/feature/Texts.h"
#include "tasks/task/CTaskModuleFacade.h"

using engine::ImageView;
using engine::Widget;

namespace {

std::string numbered(const char* name, std::size_t slot) {
    return name + std::to_string(slot + 1);
}

}  // namespace

bool CTaskAcceptShowNewLayer::init() {
    if (!Screen::init() || !open("TaskAcceptShowNewUI.json")) return false;
    onTap("btn_1", [this] { confirmGiveUp(); });
    const int ids[] = {board_.reward1(), board_.reward2(), board_.reward3(), board_.reward4()};
    for (std::size_t slot = 0; slot < rewards_.size(); ++slot) {
        rewards_[slot] = findReward(ids[slot]);
        if (const auto icon = find<ImageView>(numbered("reward_icon_show_", slot)))
            icon->loadFrame(rewards_[slot].image);
        feature::setText(this, numbered("reward_icon_description_", slot), rewards_[slot].text);
    }
    const QVJson task = findTask(board_.tasktrue());
    feature::setText(this, "new_task_name", task.getItemStringValue("title"));
    feature::setText(this, "new_task_description", task.getItemStringValue("content"));
    return true;
}

void CTaskAcceptShowNewLayer::onEnter() {
    TaskPage::onEnter();
    constexpr int Done = 1;
    if (board_.taskstatus() == Done) notify(TaskNote::CompleteTask);
}

CTaskAcceptShowNewLayer::Reward CTaskAcceptShowNewLayer::findReward(int id) {
    Reward found;
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_TASK_DAY_REWARD_JSON);
    for (const std::string& group : table.getAllMemberNames()) {
        const QVJson rewards = table.getSubDictionary(group);
        for (int i = 0; i < rewards.getItemCount(); ++i)
            if (const QVJson row = rewards.getSubArrayItem(i); row.getItemIntValue("id") == id)
                found = {row.getItemStringValue("img"), row.getItemStringValue("reward")};
    }
    return found;
}

void CTaskAcceptShowNewLayer::setLeavable(bool leavable) {
    for (const char* name : {"btn_back", "btn_1"})
        if (const auto button = find<Widget>(name)) button->setTouchable(leavable);
}

void CTaskAcceptShowNewLayer::confirmGiveUp() {
    openPrompt("TaskGiveUpTaskProUI.json")
        .onTap("btn_1",
               [this] {
                   closePopup();
                   notify(TaskNote::GiveUpTask);
               })
        .onTap("btn_2", [this] { closePopup(); });
}

// The rewards grow out of the board, and wait there until the player has touched each.
void CTaskAcceptShowNewLayer::onCallBackGetRewardInfo() {
    constexpr float GrowSeconds = 3;
    setLeavable(false);
    feature::setText(this, "reward_heading", feature::languageText("TASK_REWARDS_READY"));
    rewardsLeft_ = static_cast<int>(rewards_.size());
    for (std::size_t slot = 0; slot < rewards_.size(); ++slot) {
        const auto frame = find<Widget>(numbered("show_reward_", slot));
        const auto icon = find<ImageView>(numbered("reward_icon_", slot));
        if (!frame || !icon) continue;
        icon->loadFrame(rewards_[slot].image);
        feature::onTap(icon, [this, slot] { collect(slot); });
        feature::setShown(frame, true);
        frame->run(engine::scaleTo(GrowSeconds, 1, 1));
    }
    once("grown", GrowSeconds, feature::continueGuide);
}

void CTaskAcceptShowNewLayer::collect(std::size_t slot) {
    constexpr float FlightSeconds = 2;
    constexpr engine::Point Bag{0, -600};
    const auto frame = find<Widget>(numbered("show_reward_", slot));
    const auto reward = frame->clone();
    frame->parent()->addChild(reward);
    feature::setShown(frame, false);
    reward->run(engine::sequence({engine::moveTo(FlightSeconds, Bag),
                                  engine::callWithNode([this](engine::Node& packed) { pack(packed); })}));
    feature::setText(this, "reward_name_chick",
                     feature::languageText("TASK_RESFSH_LABEL_REWARD_TITLE", rewards_[slot].text));
    feature::setShown(find<Widget>("reward_name_chick"), true);
}

void CTaskAcceptShowNewLayer::pack(engine::Node& reward) {
    reward.removeFromParent();
    feature::setShown(find<Widget>("reward_name_chick"), false);
    if (--rewardsLeft_ > 0) return;
    setLeavable(true);
    notify(TaskNote::GetBoard);
    feature::continueGuide();
}
