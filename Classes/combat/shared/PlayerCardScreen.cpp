/*
 * Fills the card of another player from a RankInfo and opens it as a popup. Derived screens call
 * openCard with their own layout, which must use the widget names given here.
 */
#include "combat/shared/PlayerCardScreen.h"

#include "core/feature/Texts.h"
#include "core/ui/ResourceUtil.h"
#include "core/ui/RobotCard.h"

feature::Dialog PlayerCardScreen::openCard(const std::string& layout, const RankInfo& player) {
    const feature::Dialog card = openPopup(layout);
    // The empty dialog goes back to the caller, who has to test it before use.
    if (!card) return card;
    showPicture(*card, "UserImg", player.avatar);
    showWeapons(*card, "weapon_name", "weapon_icon", {player.magnetic, player.strength, player.electric});
    return card.text("userName", player.name)
        .fill("areaLable", ResourceUtil::getCityAreaName(player.area))
        .text("rankNumberLable", player.rank)
        .text("userLeavelLable", robotLevelText(player.armorLevel))
        .fill("baseAttrLable", player.attackPower)
        .fill("fightWillLable", player.moralePower)
        .fill("defenseLabel", player.defendPower);
}

void PlayerCardScreen::showPicture(const engine::Node& root, std::string_view image,
                                   const std::string& avatar) {
    // A layout without this image is accepted and simply shows no picture.
    if (const auto picture = root.find<engine::ImageView>(image)) picture->loadFrame(avatar);
}

std::string robotLevelText(int level) {
    return feature::languageText("CPERSONAL_ROBOT_SHAPESHIFTING_INFO", level);
}
