#include "equipment/personal/PersonalScreen.h"

#include "core/constants/NetCode.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/ui/ResourceUtil.h"
#include "core/ui/WeaponSupport.h"

void PersonalScreen::onRobotChange(std::function<void()> show) {
    onEvent(NetCode::S_ARMOR_ENTITY_RES, std::move(show));
}

void PersonalScreen::leave() {
    removeFromParent();
    PipeManager::getInstance().removeModule(ModuleId::Personal);
}

feature::Dialog PersonalScreen::openInfo(const std::string& layout) {
    return openPrompt(layout).onTap("btn_back", [this] { closePopup(); }).onTap("return_home_btn", [this] {
        leave();
    });
}

void WeaponScreen::showWeaponHead() {
    const ConfigManager& tables = ConfigManager::getInstance();
    const QVJson item = tables.getConfig(Res::DATA_ITEM_JSON).getSubDictionary(weapon().equipItemid);
    const WeaponSupport support(
        tables.getConfig(Res::DATA_ITEM_SKILL_JSON).getSubDictionary(weapon().equipItemid),
        weapon().tolerantAddition);
    ResourceUtil::loadImg(find<engine::ImageView>("weapon_icon"), item.getItemStringValue("ico"));
    feature::setText(this, "weapon_name_label", weapon().name);
    feature::setText(this, "weapon_type_label", weapon().typeName);
    feature::setText(this, "module_name_label", weapon().partName);
    feature::fillText(this, "weapon_need_label", support.typeName(), support.required, support.number);
}
