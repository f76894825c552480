#include "tasks/task/CTaskNewLayer.h"

#include <cstdlib>

#include "core/constants/NetCode.h"
#include "core/data/TaskTable.h"
#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "engine/scene/Director.h"
#include "engine/scene/Sprite.h"
#include "engine/services/NotificationCenter.h"
#include "tasks/task/CTaskModuleFacade.h"
#include "tasks/task/CTaskRequestProxy.h"

using engine::ImageView;
using engine::NotificationCenter;
using engine::Widget;

namespace {

constexpr int TaskCount = 4;
constexpr int ReelCount = 4;
constexpr int DrawTag = 100, StopTag = 101;
constexpr int LapTag = 1001;
constexpr const char* ButtonAnimation = "TaskAcceptButtonAnmation";

std::string numbered(const char* name, int index) {
    return name + std::to_string(index + 1);
}

float upTo(float most) {
    constexpr double Range = 2147483648.0;
    return most * static_cast<float>(lrand48() / Range);
}

// How often the player can still do today what a task asks for.
int timesLeft(int counter) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return 0;
    switch (counter) {
        case 1:
            return player->fightCount;
        case 2:
            return player->convoyCount;
        case 3:
            return player->avengeCount;
        case 4:
            return player->socialCount;
        case 21:
        case 28:
            return player->exploreCount;
        default:
            return 0;
    }
}

void announceLap() {
    NotificationCenter::instance().post(NetCode::G_TASKAROUND);
}

}  // namespace

bool CTaskNewLayer::init() {
    if (!Screen::init() || !open("TaskNewUI.json") || !makeReels()) return false;
    feature::setShown(find<Widget>("sun_1"), true);
    addButtonAnimation();
    showButton(false);
    onTap("btn_accept_task", [this] { pressMainButton(); });
    showTasks();
    return true;
}

void CTaskNewLayer::onEnter() {
    TaskPage::onEnter();
    onEvent(NetCode::G_STOPRUNTASK, [this] {
        if (marker_) marker_->stopAction(LapTag);
    });
    feature::continueGuide();
}

void CTaskNewLayer::onExit() {
    NotificationCenter::instance().removeAll(this);
    TaskPage::onExit();
}

bool CTaskNewLayer::makeReels() {
    for (int reel = 0; reel < ReelCount; ++reel) {
        std::vector<std::shared_ptr<ImageView>> rewards;
        for (int i = 0; i < RewardReel::Length; ++i) {
            const auto reward = find<ImageView>(numbered("reward_", reel * RewardReel::Length + i));
            if (!reward) return false;
            rewards.push_back(reward);
        }
        reels_.emplace_back(std::move(rewards),
                            reel % 2 == 0 ? RewardReel::Direction::Up : RewardReel::Direction::Down);
    }
    return true;
}

void CTaskNewLayer::addButtonAnimation() {
    const auto background = find<Widget>("bg_2");
    const auto button = find<Widget>("btn_accept_task");
    if (!background || !button) return;
    const auto animation = std::make_shared<engine::Armature>(ButtonAnimation);
    animation->play(0);
    animation->setPosition(button->position());
    background->addChild(animation, 1, DrawTag);
}

void CTaskNewLayer::showTasks() {
    const int ids[] = {board_.task1(), board_.task2(), board_.task3(), board_.task4()};
    for (int i = 0; i < TaskCount; ++i) {
        const auto place = find<Widget>(numbered("task_", i));
        const QVJson task = findTask(ids[i]);
        feature::setText(place.get(), "taskName", task.getItemStringValue("title"));
        feature::setText(place.get(), "task_description", task.getItemStringValue("content"));
        if (const auto icon = place ? place->find<ImageView>("img_id") : nullptr)
            icon->loadFrame(engine::formatText("task_type_id_%d.png", task.getItemIntValue("r_type")));
    }
}

// Before a draw the animation lies over the button, which takes the touches all the same.
void CTaskNewLayer::showButton(bool stops) {
    const auto button = find<ImageView>("btn_accept_task");
    if (!button) return;
    button->tag = stops ? StopTag : DrawTag;
    button->loadFrame(stops ? "t_main_button_1_n.png" : "t_main_accept_task_s.png");
    button->visible = stops;
    if (const auto animation = find(ButtonAnimation)) animation->visible = !stops;
}

void CTaskNewLayer::pressMainButton() {
    feature::continueGuide();
    if (!drawing_)
        askForDraw();
    else if (const int task = markedTask(); task >= 0)
        stopAt(task);
}

void CTaskNewLayer::askForDraw() {
    if (board_.refurbishcount() < 1)
        feature::showPrompt("TASK_PROMOPT_BODY_1");
    else if (board_.count() < 1)
        feature::showPrompt("TASK_PROMOPT_BODY_2");
    else
        notify(TaskNote::DrawRewards);
}

void CTaskNewLayer::refeshRewardResult() {
    drawing_ = true;
    showButton(true);
    const float atLeast[ReelCount] = {0.1f, 0.12f, 0.14f, 0.1f};
    for (int reel = 0; reel < ReelCount; ++reel) turnSeconds_[reel] = atLeast[reel] + upTo(0.1f);
    // Touches wait until the reels are well on their way.
    once("touches", turnSeconds_[0], [block = engine::Director::instance().blockTouches()] {});
    for (int reel = 0; reel < ReelCount; ++reel) turnReel(reel);
    once("slow down", 0.4f + upTo(0.5f), [this] { slowDown(); });
    startMarker();
    board_.set_refurbishcount(board_.refurbishcount() - 1);
    showCounts();
}

void CTaskNewLayer::showAcceptTaskResult() {
    notify(TaskNote::GetBoard);
}

void CTaskNewLayer::turnReel(int reel) {
    reels_[reel].turn(turnSeconds_[reel]);
    once(numbered("reel ", reel), turnSeconds_[reel], [this, reel] { turnReel(reel); });
}

void CTaskNewLayer::slowDown() {
    turnSeconds_ = {4.0f, 3.2f, 1.7f, 0.9f};
    announceLap();
}

void CTaskNewLayer::startMarker() {
    const auto start = find<Widget>("sun_1");
    if (!start) return;
    if (!marker_) {
        marker_ = std::make_shared<ImageView>("t_sun_line_1.png");
        marker_->name = "marker";
        marker_->setPosition(start->position());
        start->parent()->addChild(marker_);
        start->visible = false;
    }
    marker_->resume();
    if (!marker_->hasAction(LapTag)) marker_->run(lap(), LapTag);
}

engine::ActionPtr CTaskNewLayer::lap() {
    std::vector<engine::ActionPtr> steps;
    const auto moveOn = [&](const char* place, float seconds) {
        if (const auto sun = find<Widget>(place)) steps.push_back(engine::moveTo(seconds, sun->position()));
    };
    moveOn("sun_2", 7);
    moveOn("sun_3", 5);
    moveOn("sun_4", 7);
    moveOn("sun_1", 5);
    steps.push_back(engine::call(announceLap));
    return engine::repeatForever(engine::sequence(std::move(steps)));
}

// Where two tasks touch, the later one counts.
int CTaskNewLayer::markedTask() const {
    if (!marker_) return -1;
    const engine::Rect spot{marker_->parent()->toWorld(marker_->position()), {1, 1}};
    for (int i = TaskCount - 1; i >= 0; --i)
        if (const auto task = find<Widget>(numbered("task_", i));
            task && task->worldBounds().intersects(spot))
            return i;
    return -1;
}

void CTaskNewLayer::stopAt(int task) {
    drawing_ = false;
    cancelAllTimers();
    marker_->pause();
    showButton(false);
    showTask(task);
}

void CTaskNewLayer::showTask(int task) {
    const auto panel = openPrompt("TaskSelectTaskUI.json");
    if (!panel) return;
    const int ids[] = {board_.task1(), board_.task2(), board_.task3(), board_.task4()};
    const QVJson row = findTask(ids[task]);
    panel.text("pType", row.getItemStringValue("type_"))
        .text("guide", row.getItemStringValue("guide"))
        .text("description", row.getItemStringValue("content"))
        .text("statusInfo", row.getItemStringValue("statusInfo"))
        .onTap("btn_1", [this, id = ids[task]] { accept(id); })
        .onTap("btn_2", [this] { closePopup(); });
    if (const auto title = panel->find<ImageView>("contentTitle"))
        title->loadFrame(row.getItemStringValue("contentTitle"));
    if (row.getItemIntValue("count") > 0)
        panel.text("last_count", std::to_string(timesLeft(row.getItemIntValue("c_type"))) +
                                     feature::languageText("LABEL_TIMES"));
}

void CTaskNewLayer::accept(int taskId) {
    TaskChoice choice{taskId, {}};
    for (int reel = 0; reel < ReelCount; ++reel) choice.rewardIds[reel] = reels_[reel].rewardId();
    notify(TaskNote::AcceptTask, &choice);
    feature::continueGuide();
}
