#include "engine/base/HandlerScope.h"

#include <utility>
#include <vector>

namespace engine {

namespace {
std::vector<std::shared_ptr<void>> keptObjects;
}

void HandlerScope::keep(std::shared_ptr<void> object) {
    if (open_ == 0) return;
    keptObjects.push_back(std::move(object));
    kept_ = true;
}

void HandlerScope::release() {
    kept_ = false;
    // Destructors may run handlers of their own.
    const auto objects = std::exchange(keptObjects, {});
}

}  // namespace engine
