#include "core/feature/Lists.h"

#include "core/feature/Widgets.h"

namespace feature {

std::shared_ptr<engine::ListView> emptyList(const engine::Node& screen, std::string_view list,
                                            std::string_view model) {
    const auto found = screen.find<engine::ListView>(list);
    if (!found) return nullptr;
    found->setItemModel(model.empty() ? found->item(0) : found->find<engine::Widget>(model));
    found->removeAllItems();
    return found;
}

void showTypeTabs(const engine::Node& screen, int shownType, const std::function<void(int type)>& choose) {
    for (int type = 1; type <= 6; ++type) {
        const auto tab = screen.find<engine::Button>("img_" + std::to_string(type));
        onTap(tab, [choose, type] { choose(type); });
        setUsable(tab, type != shownType);
    }
}

}  // namespace feature
