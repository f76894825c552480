/*
 * Keeps a list view in step with people_. A page calls showList() once its layout is loaded; each
 * later change redraws the count and all the rows from the vector.
 */
#include "social/chat/PeoplePage.h"

#include <algorithm>

#include "core/feature/Lists.h"

bool PeoplePage::showList(const std::string& name) {
    const auto list = find<engine::ListView>(name);
    if (!list) return false;
    list->setItemModel(list->find<engine::Widget>("item_panel"));
    list_ = list;
    showPeople();
    return true;
}

void PeoplePage::showPeople() {
    showCount();
    if (const auto list = list_.lock())
        feature::fillRows(*list, people_,
                          [this](engine::Widget& row, const FriendInfo& person) { fillRow(row, person); });
}

// Relies on choose() having stored the id before the request. The popup closes in any case; if the
// id is no longer listed, the rows stay as they are.
void PeoplePage::removeChosen() {
    closePopup();
    const auto chosen = std::ranges::find(people_, chosenId_, &FriendInfo::playerid);
    if (chosen != people_.end()) {
        people_.erase(chosen);
        showPeople();
    }
}
