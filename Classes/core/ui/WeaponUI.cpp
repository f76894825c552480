#include "core/ui/WeaponUI.h"

#include "core/constants/Res.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/ResourceUtil.h"
#include "core/ui/WeaponDetails.h"
#include "core/ui/WeaponSupport.h"
#include "engine/ui/Lists.h"

namespace {

int rareBonuses(const CArmorChildEntity& weapon) {
    return (weapon.expAddition != 0) + (weapon.wealthAddition > 0) + (weapon.repairAddition > 0) +
           (weapon.moraleAddition > 0);
}

CArmorEntity playersArmour() {
    const auto player = DataSource::getInstance().getPlayer();
    return player ? player->armorInfo : CArmorEntity();
}

}  // namespace

bool WeaponUI::init() {
    if (!Screen::init() || !load("WeaponInfomationUI.json")) return false;
    emptyDetails_ = find<engine::ListView>("list_view");
    if (auto bar = find<engine::ImageView>("img_bar_bg")) barImage_ = bar->image();
    for (const char* name : {"btn_left", "btn_right"}) {
        feature::setShown(find<engine::Widget>(name), cyclable_);
        onTap(name, [this] { showNextWeapon(); });
    }
    showWeapon(weapon_);
    return true;
}

void WeaponUI::showWeapon(const CArmorChildEntity& weapon) {
    weapon_ = weapon;
    const CArmorEntity armour = playersArmour();
    const WeaponDetails details{weapon_, armour, tables_};
    setTopArea(armour, static_cast<int>(details.crystals().size()));
    if (!emptyDetails_) return;
    const auto& shown = details_ ? details_ : emptyDetails_;
    engine::Node* panel = shown->parent();
    panel->removeChild(shown.get());
    details_ = std::static_pointer_cast<engine::ListView>(emptyDetails_->clone());
    panel->addChild(details_);
    details.fill(*details_);
}

void WeaponUI::setTopArea(const CArmorEntity& armour, int crystals) {
    using feature::setText;
    const QVJson item = tables_.item.getSubDictionary(weapon_.equipItemid);
    setText(this, "label_w_name", item.getItemStringValue("name"));
    ResourceUtil::setLabelColor(find<engine::Label>("label_w_name"), std::to_string(weapon_.equipItemid));
    setText(this, "label_type", weapon_.typeName);
    setText(this, "module_name", weapon_.partName);
    ResourceUtil::loadImg(find<engine::ImageView>("weapon_icon"), item.getItemStringValue("ico"),
                          ResourceUtil::Icon::Big);

    feature::fillText(this, "label_attack_insensity", weapon_.attackIntensify);
    setText(this, "label_skill_value",
            feature::languageText("CPERSONAL_ATTACHEMENT_COMBAT_SKILLS",
                                  static_cast<int>(weapon_.spells.size())));
    setText(this, "label_attr_value",
            feature::languageText("CPERSONAL_RARE_PROPERTIES_NUMBER", rareBonuses(weapon_)));
    setText(this, "label_slot_value",
            feature::languageText("CPERSONAL_CRYSTAL_INTERFACE_NUMBER", weapon_.slotCount - crystals));
    setText(this, "label_qh_value",
            feature::languageText("CPERSONAL_ENRICHMENT_OPPORTUNITIES",
                                  weapon_.intensifyMax - weapon_.intensifyCount));
    showRequirement(armour);

    feature::setUsable(getChangeButton(), cyclable_);
    feature::setUsable(getQhButton(), weapon_.intensifyMax > 0);
    feature::setUsable(getEmbButton(), weapon_.slotCount > 0);
}

void WeaponUI::showRequirement(const CArmorEntity& armour) {
    const WeaponSupport support(tables_.itemSkill.getSubDictionary(weapon_.equipItemid),
                                weapon_.tolerantAddition);
    feature::fillText(this, "label_need", support.typeName(), support.required);

    const auto rage = find<engine::Label>("label_zhanshi_info");
    if (rage) rage->visible = false;
    const auto kind = support.type == WeaponSupport::Rage ? rage : find<engine::Label>("label_zhanneng_info");
    feature::fillText(this, "label_total_type", kind ? kind->text() : "", support.available(armour));
    if (auto bar = find<engine::ImageView>("img_bar_bg"))
        bar->loadFrame(support.isMetBy(armour) ? barImage_ : Res::COMMUNICATE_VALUE_BG);
}

void WeaponUI::showNextWeapon() {
    const CArmorEntity armour = playersArmour();
    if (weapon_.equipid == armour.magnetic.equipid)
        showWeapon(armour.strength);
    else if (weapon_.equipid == armour.strength.equipid)
        showWeapon(armour.electric);
    else if (weapon_.equipid == armour.electric.equipid)
        showWeapon(armour.magnetic);
}
