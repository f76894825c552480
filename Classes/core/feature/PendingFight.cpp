#include "core/feature/PendingFight.h"

#include <utility>

#include "core/constants/NetCode.h"
#include "core/feature/Views.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/net/Holds.h"
#include "engine/services/NotificationCenter.h"

namespace feature {
namespace {

constexpr const char* Timer = "pending fight";

}  // namespace

void PendingFight::asked() {
    stage_ = Stage::Asked;
    playerIsFree_ = false;
    tips_ = holdTips();
    onceWaitEnds([this, screen = screen_.weak_from_this()] {
        const auto alive = screen.lock();
        if (alive && alive->isRunning() && stage_ == Stage::Asked) fail();
    });
}

void PendingFight::accepted() {
    constexpr float Patience = 60;  // a lost push is sent again with each keep-alive, every 30 s
    if (stage_ != Stage::Asked) return;
    stage_ = Stage::Accepted;
    if (!playerIsFree_) wait_ = holdWait();
    screen_.once(Timer, Patience, [this] {
        showPrompt("FIGHT_RESULT_MISSING");
        fail();
    });
}

void PendingFight::freePlayer() {
    playerIsFree_ = true;
    wait_.reset();
}

void PendingFight::replay(FightResultData fight, int texts, std::function<void()> over) {
    auto& center = engine::NotificationCenter::instance();
    center.add(screen_.weak_from_this(), NetCode::G_BATTLE_ANIMATION_END,
               [this, &center, over = std::move(over)](engine::AnyRef) {
                   center.remove(&screen_, NetCode::G_BATTLE_ANIMATION_END);
                   over();
               });
    fight.fightDocKey = texts;
    PipeManager::getInstance().sendMessage(PipeCode::P_PLAY_BATTLE, &fight);
    settled();
}

void PendingFight::settled() {
    stage_ = Stage::None;
    screen_.cancelTimer(Timer);
    wait_.reset();
    tips_.reset();
}

void PendingFight::fail() {
    settled();
    if (failed_) failed_();
}

}  // namespace feature
