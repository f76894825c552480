#include "core/feature/Handover.h"

#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/net/Holds.h"

namespace {

void endUnneededModule(const std::shared_ptr<engine::Node>& screen, int ownModule, int nextModule) {
    onceWaitEnds([held = std::weak_ptr(screen), ownModule, nextModule] {
        const auto shown = held.lock();
        const bool refused = shown && shown->isRunning();
        const int unneeded = refused ? nextModule : ownModule;
        if (unneeded != feature::StaysRunning) PipeManager::getInstance().removeModule(unneeded);
    });
}

}  // namespace

namespace feature {

void leaveFor(const std::shared_ptr<engine::Node>& screen, int ownModule, int nextModule, int startType) {
    PipeManager::getInstance().startUpModule(nextModule, startType);
    endUnneededModule(screen, ownModule, nextModule);
}

void leaveForFriends(const std::shared_ptr<engine::Node>& screen, int ownModule) {
    PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_CHAT_VIEW);
    endUnneededModule(screen, ownModule, StaysRunning);
}

void leaveForBusinessDistrict(const std::shared_ptr<engine::Node>& screen, int ownModule, Refill refill) {
    leaveFor(screen, ownModule, ModuleId::CBD, static_cast<int>(refill));
}

}  // namespace feature
