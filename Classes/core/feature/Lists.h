#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"

namespace feature {

// Empties a list and adds a copy of its item model for each of the items.
template <class Items, class Fill>
void fillRows(engine::ListView& list, const Items& items, Fill&& fill) {
    list.removeAllItems();
    for (const auto& item : items)
        if (const auto row = list.pushBackDefaultItem()) fill(*row, item);
}

// A list of the layout, emptied, that makes its rows like the one named `model`, or like its first one.
std::shared_ptr<engine::ListView> emptyList(const engine::Node& screen, std::string_view list,
                                            std::string_view model = {});

// Empties a screen's list and adds a row for each of the items, all from one layout:
//
//   fillList(*this, "list_job", "WorkProspectsItem.json", posts, [](engine::Widget& row, const Post& post) {
//       setText(&row, "label_post", post.name);
//   });
template <class Items, class Fill>
void fillList(const engine::Node& screen, std::string_view list, const std::string& rowLayout,
              const Items& items, Fill&& fill) {
    const auto found = screen.find<engine::ListView>(list);
    const auto model = found ? engine::loadLayout(rowLayout) : nullptr;
    if (!model) return;
    found->setItemModel(model);
    fillRows(*found, items, std::forward<Fill>(fill));
}

// The same for a list that holds its row already, under the name `model`.
template <class Items, class Fill>
void fillOwnList(const engine::Node& screen, std::string_view list, std::string_view model,
                 const Items& items, Fill&& fill) {
    if (const auto found = emptyList(screen, list, model)) fillRows(*found, items, std::forward<Fill>(fill));
}

// The tabs of the six skill types, buttons "img_1" to "img_6". That of the type on show is dark and can't be
// touched; the others call `choose` with their type.
void showTypeTabs(const engine::Node& screen, int shownType, const std::function<void(int type)>& choose);

}  // namespace feature
