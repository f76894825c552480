#include "core/feature/Lists.h"

#include "core/feature/Widgets.h"

namespace feature {

void showTypeTabs(const engine::Node& screen, int shownType, const std::function<void(int type)>& choose) {
    for (int type = 1; type <= 6; ++type) {
        const auto tab = screen.find<engine::Button>("img_" + std::to_string(type));
        onTap(tab, [choose, type](engine::Widget&) { choose(type); });
        setUsable(tab, type != shownType);
    }
}

}  // namespace feature
