#include "core/ui/CChatPlayerInfoPanel.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "core/ui/RobotCard.h"

bool CChatPlayerInfoPanel::init() {
    if (!Screen::init()) return false;
    showPerson();
    return true;
}

feature::Dialog CChatPlayerInfoPanel::openPage(const std::string& layout) {
    return openPopup(layout, [this] { removeFromParent(); });
}

void CChatPlayerInfoPanel::showPerson() {
    const auto page = openPage("CompantStaffPersonalInfoUI.json");
    if (!page) return;
    fillPlayerCard(*page, card_);
    page.show("btn_addFriend", false).show("btn_see", false);
}

void CChatPlayerInfoPanel::offerFriendship(std::function<void()> action) {
    feature::setShown(find<engine::Widget>("btn_addFriend"), true);
    onTap("btn_addFriend", std::move(action));
}

void CChatPlayerInfoPanel::offerWeapons() {
    feature::setShown(find<engine::Widget>("btn_see"), true);
    onTap("btn_see", [this] { showWeapons(); });
}

void fillPlayerCard(const engine::Node& page, const proto::GetPlayerInfoResponseData& card) {
    constexpr int FriendsMax = 20;
    feature::setText(&page, "labName", card.name());
    if (const auto icon = page.find<engine::ImageView>("staff_icon")) icon->loadFrame(card.icon());
    feature::setText(&page, "lab_god", feature::languageText("COMMON_GOLD", card.money()));
    feature::fillText(&page, "level_p", card.level());
    feature::fillText(&page, "level_w", card.fightlevel());
    const QVJson house =
        ConfigManager::getInstance().getConfig(Res::DATA_HOUSE_JSON).getSubDictionary(card.houses());
    feature::setText(&page, "level_h", house.getItemStringValue("name"));
    const int attributes[] = {card.awareness(),   card.logic(),   card.health(),
                              card.personality(), card.glamour(), card.communicate()};
    for (int type = 1; type <= 6; ++type)
        feature::fillText(&page, "attr_" + std::to_string(type), attributes[type - 1]);
    feature::fillText(&page, "lab_firendNum", card.friends(), FriendsMax);
}

void CChatPlayerInfoPanel::showWeapons() {
    const auto page = openPage("CompanyStaffWeaponInfoUI.json");
    if (!page) return;
    fillRobotCard(*page, {.area = card_.area(),
                          .name = card_.name(),
                          .rank = card_.rank(),
                          .armorLevel = card_.fightlevel(),
                          .attackPower = card_.attackpower(),
                          .moralePower = card_.moralepower(),
                          .defendPower = card_.defendpower(),
                          .magnetic = card_.magnetic(),
                          .strength = card_.strength(),
                          .electric = card_.electric(),
                          .avatar = card_.icon()});
}
