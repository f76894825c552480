/*
 * Shows another player's card as a popup, and a second page with that player's weapons. init()
 * opens the person's page with two buttons hidden; whoever creates the panel may then show them
 * with offerFriendship() and offerWeapons(), so these calls come after init(). Both pages read the
 * same card_, so turning to the weapons needs no further request. fillPlayerCard() stands outside
 * the class and fills any page that uses the same widget names.
 */
#include "social/chat/CChatPlayerInfoPanel.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/LanguageManager.h"
#include "core/ui/ResourceUtil.h"

namespace {

// The name and the picture are on both pages, under the same widget names.
void showFace(const engine::Node& page, const proto::GetPlayerInfoResponseData& card) {
    feature::setText(&page, "labName", card.name());
    if (const auto icon = page.find<engine::ImageView>("staff_icon")) icon->loadFrame(card.icon());
}

}  // namespace

bool CChatPlayerInfoPanel::init() {
    if (!Screen::init()) return false;
    showPerson();
    return true;
}

// Both pages pass the same callback, which takes the whole panel off its parent and not just the
// popup.
std::shared_ptr<engine::Widget> CChatPlayerInfoPanel::openPage(const std::string& layout) {
    return openPopup(layout, [this] { removeFromParent(); });
}

void CChatPlayerInfoPanel::showPerson() {
    const auto page = openPage("CompantStaffPersonalInfoUI.json");
    if (!page) return;
    fillPlayerCard(*page, card_);
    // Hidden until an offer gives them an action; a panel without offers shows the card alone.
    feature::setShown(page->find<engine::Widget>("btn_addFriend"), false);
    feature::setShown(page->find<engine::Widget>("btn_see"), false);
}

// Shows the button and binds it in one step, so it is not visible without an action. The search
// starts at the panel, as the page is open by then.
void CChatPlayerInfoPanel::offerFriendship(std::function<void()> action) {
    feature::setShown(find<engine::Widget>("btn_addFriend"), true);
    onTap("btn_addFriend", std::move(action));
}

void CChatPlayerInfoPanel::offerWeapons() {
    feature::setShown(find<engine::Widget>("btn_see"), true);
    onTap("btn_see", [this] { showWeapons(); });
}

// Needs only a page and a card, no panel. The widget names must match the layout's, odd spellings
// included.
void fillPlayerCard(const engine::Node& page, const proto::GetPlayerInfoResponseData& card) {
    constexpr int FriendsMax = 20;
    showFace(page, card);
    feature::setText(
        &page, "lab_god",
        engine::formatText(LanguageManager::getInstance().getValue("COMMON_GOLD"), card.money()));
    feature::fillText(&page, "level_p", card.level());
    feature::fillText(&page, "level_w", card.fightlevel());
    // The card holds only the id of the house; its name comes from the table of houses.
    const QVJson house =
        ConfigManager::getInstance().getConfig(Res::DATA_HOUSE_JSON).getSubDictionary(card.houses());
    feature::setText(&page, "level_h", house.getItemStringValue("name"));
    // The order is that of types 1 to 6 in skillValue(): type 4 reads attributes[3], the
    // personality, and goes to "attr_4". Reordering the list would put values under the wrong
    // labels.
    const int attributes[] = {card.awareness(),   card.logic(),   card.health(),
                              card.personality(), card.glamour(), card.communicate()};
    for (int type = 1; type <= 6; ++type)
        feature::fillText(&page, "attr_" + std::to_string(type), attributes[type - 1]);
    // The text takes two values, the number of friends and the limit of 20.
    feature::fillText(&page, "lab_firendNum", card.friends(), FriendsMax);
}

// Opened from the button that offerWeapons() shows. If the layout can't be opened, nothing is
// filled in.
void CChatPlayerInfoPanel::showWeapons() {
    const auto page = openPage("CompanyStaffWeaponInfoUI.json");
    if (!page) return;
    showFace(*page, card_);
    feature::fillText(page.get(), "lab_area", ResourceUtil::getCityAreaName(card_.area()));
    // This label has the same name as the one for the number of friends on the person's page, but
    // here it takes the rank.
    feature::setText(page.get(), "lab_firendNum", card_.rank());
    feature::fillText(page.get(), "lab_weapon_level", card_.fightlevel());
    feature::setText(page.get(), "level_t", card_.attackpower());
    feature::setText(page.get(), "level_w", card_.moralepower());
    feature::setText(page.get(), "level_f", card_.defendpower());

    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    // The order sets the slot: slot 2 reads weapons[1], the strength weapon, and fills
    // "title_weapon_2" and "weapon_icon_2".
    const int weapons[] = {card_.magnetic(), card_.strength(), card_.electric()};
    for (int slot = 1; slot <= 3; ++slot) {
        // The id serves twice as text: as the key in the table of items and as the argument for
        // the title's colour.
        const std::string id = std::to_string(weapons[slot - 1]);
        const QVJson item = items.getSubDictionary(id);
        const std::string number = std::to_string(slot);
        const auto title = page->find<engine::Label>("title_weapon_" + number);
        if (title) title->setText(item.getItemStringValue("name"));
        ResourceUtil::setLabelColor(title, id);
        ResourceUtil::loadImg(page->find<engine::ImageView>("weapon_icon_" + number),
                              item.getItemStringValue("ico"));
    }
}
