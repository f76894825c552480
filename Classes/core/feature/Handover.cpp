#include "core/feature/Handover.h"

#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/net/Holds.h"

namespace feature {

void leaveFor(const std::shared_ptr<engine::Node>& screen, int ownModule, int nextModule, int startType) {
    PipeManager::getInstance().startUpModule(nextModule, startType);
    onceWaitEnds([held = std::weak_ptr(screen), ownModule, nextModule] {
        const auto shown = held.lock();
        const bool refused = shown && shown->isRunning();
        PipeManager::getInstance().removeModule(refused ? nextModule : ownModule);
    });
}

void leaveForBusinessDistrict(const std::shared_ptr<engine::Node>& screen, int ownModule, Refill refill) {
    leaveFor(screen, ownModule, ModuleId::CBD, static_cast<int>(refill));
}

}  // namespace feature
