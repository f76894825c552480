#include "explore/explore/CExploreConfirmDrilLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/ResourceUtil.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "explore/explore/CExploreModuleFacade.h"
#include "explore/explore/Drilling.h"
#include "explore/explore/ExploreEvents.h"

bool CExploreConfirmDrilLayer::init() {
    if (!Screen::init() || !load("ExploerConfirmDrillUI.json")) return false;
    onTap("btn_change", [this] { notify(ExploreNote::ShowWeapons); });
    onTap("btn_back", [this] { returnToArea(LostAge); });
    onTap("return_home_btn", [this] { leave(); });
    onTap("btn_confirm", [this] { drill(); });
    feature::setShown(find<engine::Widget>("surplus_count"), false);
    return true;
}

void CExploreConfirmDrilLayer::onEnter() {
    ExploreScreen::onEnter();
    askForWeapon();
}

void CExploreConfirmDrilLayer::askForWeapon() {
    ask(Question::Weapon, weaponId_, [this](const CArmorChildEntity& weapon) { showWeapon(weapon); });
}

void CExploreConfirmDrilLayer::showWeapon(const CArmorChildEntity& weapon) {
    weapon_ = weapon;
    drilling::showWeapon(*this, "weapon_", weapon);
    feature::setShown(find<engine::Widget>("surplus_count"), true);
    for (int hole = 1; hole <= weapon.slotCount; ++hole)
        if (const auto image = findOptional<engine::ImageView>("kong_" + std::to_string(hole)))
            image->loadFrame("common_kong_s.png");
    showCrystals();
}

void CExploreConfirmDrilLayer::showCrystals() {
    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    int place = 0;
    for (const CWeaponItem& crystal : weapon_->items) {
        if (crystal.isMiracleStone()) continue;  // takes no hole
        const std::string number = std::to_string(++place);
        if (const auto hole = findOptional("kong_" + number)) {
            const auto icon = hole->find<engine::ImageView>("icon");
            ResourceUtil::loadImg(icon, items.getSubDictionary(crystal.itemid).getItemStringValue("ico"));
            if (icon) icon->visible = true;
        }
        const auto panel = findOptional<engine::Widget>("panel_name_" + number);
        if (!panel) continue;
        panel->visible = true;
        feature::setText(panel.get(), "label_name_1", crystal.name);
        feature::onQuietTap(panel->find<engine::Button>("subbtn_1"), [this, crystal] {
            openPopup("ExploerErrorDialog1UI.json")
                .text("label_title", crystal.name)
                .text("label_body", crystal.description);
        });
    }
}

void CExploreConfirmDrilLayer::drill() {
    if (!weapon_) return askForWeapon();
    if (drilling::freeHoles(*weapon_) > 0) {
        notify(ExploreNote::Drill, &weaponId_);
        return;
    }
    feature::showPrompt("PROMPT_NO_REMAINING_HOLE");
    returnToArea(LostAge);
}

void CExploreConfirmDrilLayer::drilSuccessCallback() {
    const auto player = DataSource::getInstance().getPlayer();
    AnalyticsSdk::event("BattleCrystalNormal", {{"playname", player ? player->name : ""}});
    // Older language files have one text for both.
    const bool hasOwnText = !feature::languageText("PROMPT_HOLE_DRILLED").empty();
    feature::showPrompt(hasOwnText ? "PROMPT_HOLE_DRILLED" : "PROMPT_NO_REMAINING_HOLE");
    returnToArea(LostAge);
}
