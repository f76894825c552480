/*
 * Asks for a player's data by name and fills a popup card with it. askForCard waits for one answer
 * and hands it to showCard; openCard then fills the parts that cards share and returns the popup,
 * so that the caller can add its own buttons.
 */
#include "combat/arena/PlayerCardScreen.h"

#include "core/constants/NetCode.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/ui/ResourceUtil.h"
#include "engine/services/NotificationCenter.h"

namespace {

// The order of the ids decides the place: the first goes to weapon_name1 and weapon_icon1. A
// missing label doesn't shift the weapons after it.
void showWeapons(const engine::Node& card, std::initializer_list<int> weapons) {
    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    int place = 0;
    for (const int weapon : weapons) {
        ++place;
        const QVJson row = items.getSubDictionary(weapon);
        const auto name = card.find<engine::Label>(engine::formatText("weapon_name%d", place));
        if (name) name->setText(row.getItemStringValue("name"));
        ResourceUtil::setLabelColor(name, std::to_string(weapon));
        ResourceUtil::loadImg(card.find<engine::ImageView>(engine::formatText("weapon_icon%d", place)),
                              row.getItemStringValue("ico"));
    }
}

}  // namespace

void PlayerCardScreen::askForCard(const std::string& name) {
    auto& center = engine::NotificationCenter::instance();
    // Listening starts before the request is sent, so the answer can't be missed.
    center.add(weak_from_this(), NetCode::G_ENEMY_INFO, [this](engine::AnyRef object) {
        // One request takes one answer. If the listener stayed, a later event of this kind would
        // open a card again.
        engine::NotificationCenter::instance().remove(this, NetCode::G_ENEMY_INFO);
        if (const auto* player = object.as<const RankInfo>()) showCard(*player);
        // The wait ends even if the answer holds no player; otherwise the screen would stay
        // blocked.
        feature::closeWait();
    });
    PipeManager::getInstance().sendMessage(PipeCode::P_GET_ENEMY_INFO, &name);
}

// Returns null if the popup can't be opened, so callers have to check before they add to it.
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
    // This order fixes which weapon appears in places 1, 2 and 3.
    showWeapons(*card, {player.magnetic, player.strength, player.electric});
    return card;
}

void PlayerCardScreen::showPicture(const engine::Node& root, std::string_view image,
                                   const std::string& avatar) {
    if (const auto picture = root.find<engine::ImageView>(image)) picture->loadFrame(avatar);
}

// Used for ladder rows and cards alike, so that a level reads the same in both.
std::string robotLevelText(int level) {
    return feature::languageText("CPERSONAL_ROBOT_SHAPESHIFTING_INFO", level);
}
