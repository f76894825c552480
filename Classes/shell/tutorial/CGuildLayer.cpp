#include "shell/tutorial/CGuildLayer.h"

#include <algorithm>

#include "core/constants/NetCode.h"
#include "core/constants/Res.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "engine/base/Log.h"
#include "engine/services/NotificationCenter.h"
#include "shell/tutorial/BaseGuild.h"
#include "shell/tutorial/GuildSteps.h"
#include "shell/tutorial/TutorialProgress.h"

namespace {

constexpr int StepCount = static_cast<int>(GuildTable.size());

int firstStep(int guideId) {
    constexpr int Steps[LastTutorialGuide + 1] = {0, 1, 5, 5, 7, 8, 12, 14, 14};
    return guideId > LastTutorialGuide ? StepCount : Steps[std::max(guideId, 0)];
}

}  // namespace

CGuildLayer::CGuildLayer(int guideId) : step_(firstStep(guideId)), sheet_{Res::UI_SHEET_GUILD_PLIST} {}

void CGuildLayer::onEnter() {
    Layer::onEnter();
    engine::NotificationCenter::instance().add(weak_from_this(), NetCode::G_GUILD_NEXT,
                                               [this](engine::AnyRef) { guildNext(); });
    showStep();
}

void CGuildLayer::onExit() {
    if (const auto player = DataSource::getInstance().getPlayer()) player->isGuilding = false;
    engine::NotificationCenter::instance().removeAll(this);
    engine::log("the layer is removed=============>");
    Layer::onExit();
}

void CGuildLayer::guildNext() {
    removeAllChildren();
    step_++;
    showStep();
}

// Steps that the player doesn't need are passed over.
void CGuildLayer::showStep() {
    const auto player = DataSource::getInstance().getPlayer();
    for (; player && step_ < StepCount; step_++) {
        const GuildStep& step = GuildTable[step_];
        if (step.applies && !step.applies(*player)) continue;
        const auto layer = step.make(step_);
        if (!layer) continue;
        player->isGuilding = true;
        player->clientGuildId = step_;
        addChild(layer);
        return;
    }
    removeFromParent();
}
