#include "combat/shared/PlayerCardScreen.h"

#include "core/constants/NetCode.h"
#include "core/feature/Texts.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/ui/ResourceUtil.h"
#include "core/ui/RobotCard.h"
#include "engine/services/NotificationCenter.h"

void PlayerCardScreen::askForCard(const std::string& name) {
    auto& center = engine::NotificationCenter::instance();
    center.add(weak_from_this(), NetCode::G_ENEMY_INFO, [this](engine::AnyRef object) {
        engine::NotificationCenter::instance().remove(this, NetCode::G_ENEMY_INFO);
        if (const auto* player = object.as<const RankInfo>()) showCard(*player);
    });
    PipeManager::getInstance().sendMessage(PipeCode::P_GET_ENEMY_INFO, &name);
}

std::shared_ptr<engine::Widget> PlayerCardScreen::openCard(const std::string& layout,
                                                           const RankInfo& player) {
    const auto card = openPopup(layout);
    if (!card) return nullptr;
    showPicture(*card, "UserImg", player.avatar);
    feature::setText(card.get(), "userName", player.name);
    feature::fillText(card.get(), "areaLable", ResourceUtil::getCityAreaName(player.area));
    feature::setText(card.get(), "rankNumberLable", player.rank);
    feature::setText(card.get(), "userLeavelLable", robotLevelText(player.armorLevel));
    feature::fillText(card.get(), "baseAttrLable", player.attackPower);
    feature::fillText(card.get(), "fightWillLable", player.moralePower);
    feature::fillText(card.get(), "defenseLabel", player.defendPower);
    showWeapons(*card, "weapon_name", "weapon_icon", {player.magnetic, player.strength, player.electric});
    return card;
}

void PlayerCardScreen::showPicture(const engine::Node& root, std::string_view image,
                                   const std::string& avatar) {
    if (const auto picture = root.find<engine::ImageView>(image)) picture->loadFrame(avatar);
}

std::string robotLevelText(int level) {
    return feature::languageText("CPERSONAL_ROBOT_SHAPESHIFTING_INFO", level);
}
