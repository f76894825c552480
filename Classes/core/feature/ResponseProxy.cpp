#include "core/feature/ResponseProxy.h"

#include "engine/services/NotificationCenter.h"

namespace feature {

void ResponseProxy::observe(std::string name, std::function<void(engine::AnyRef)> handler) {
    observations_.push_back({std::move(name), std::move(handler)});
}

void ResponseProxy::onRegister() {
    for (const Observation& observation : observations_)
        engine::NotificationCenter::instance().add(weak_from_this(), observation.name, observation.handler);
}

void ResponseProxy::onRemove() {
    engine::NotificationCenter::instance().removeAll(weak_from_this().lock().get());
}

}  // namespace feature
