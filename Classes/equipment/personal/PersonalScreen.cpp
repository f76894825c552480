#include "equipment/personal/PersonalScreen.h"

#include "core/constants/NetCode.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Questions.h"
#include "core/feature/ScreenMediator.h"
#include "core/modules/PipeManager.h"
#include "core/ui/ResourceUtil.h"
#include "core/ui/WeaponSupport.h"
#include "engine/services/NotificationCenter.h"

void leavePersonal(engine::Node& screen) {
    screen.removeFromParent();
    PipeManager::getInstance().removeModule(ModuleId::Personal);
}

void PersonalScreen::bindLeave(std::string_view button) {
    onTap(button, [this] { leavePersonal(*this); });
}

void PersonalScreen::openInfo(const std::string& layout) {
    const auto info = load(layout);
    if (!info) return;
    info_ = info;
    feature::onTap(info->find<engine::Widget>("btn_back"), [this](engine::Widget&) { closeInfo(); });
    feature::onTap(info->find<engine::Widget>("return_home_btn"),
                   [this](engine::Widget&) { leavePersonal(*this); });
}

bool PersonalScreen::closeInfo() {
    const auto info = info_.lock();
    if (info) info->removeFromParent();
    info_.reset();
    return info != nullptr;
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

void WeaponScreen::askForItems(ItemKind kind, std::function<void(const std::vector<CItem>&)> show) {
    engine::NotificationCenter::instance().add(
        weak_from_this(), NetCode::G_ITEM_LIST, [this, show = std::move(show)](engine::AnyRef answer) {
            engine::NotificationCenter::instance().remove(this, NetCode::G_ITEM_LIST);
            if (const auto* items = answer.as<const std::vector<CItem>>()) show(*items);
        });
    constexpr int Equipment = 3;
    const ItemListQuery query{.itemType = Equipment, .subtypes = {kind}};
    PipeManager::getInstance().sendMessage(PipeCode::P_GET_ITEM_LIST, &query);
}
