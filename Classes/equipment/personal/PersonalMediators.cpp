#include "equipment/personal/PersonalMediators.h"

#include "core/model/DataSource.h"
#include "equipment/personal/CPersonalAttrLayer.h"
#include "equipment/personal/CPersonalEquipQuickViewLayer.h"
#include "equipment/personal/CPersonalEquipmentInfoLayer.h"
#include "equipment/personal/CPersonalModuleFacade.h"
#include "equipment/personal/CPersonalRobotLayer.h"
#include "equipment/personal/CPersonalRobotUpgradeLayer.h"
#include "equipment/personal/CPersonalStrengArmsLayer.h"
#include "equipment/personal/CPersonalWeaponsReplaceLayer.h"
#include "equipment/personal/CWeaponInlayCrystallLayer.h"

using feature::ViewSlot;

CPersonalMediator::CPersonalMediator() : ScreenMediator("CPersonalMediator") {
    on(PersonalNote::ShowPage, [this](const CoreMVC::Notification& start) {
        if (!DataSource::getInstance().getPlayer()) return;  // whom all the pages are about
        const int page = start.getType();
        if (page >= PersonalStart::Fund && page <= PersonalStart::QuickView)
            sendNotification(PersonalNote::ShowPage + page, {}, page);
    });
    for (const PersonalStart::Page page : {PersonalStart::Fund, PersonalStart::Credit, PersonalStart::Status})
        on(PersonalNote::ShowPage + int{page},
           [this, page](const auto&) { show<CPersonalAttrLayer>(ViewSlot::Second, page); });
}

CPersonalRobotMediator::CPersonalRobotMediator() : ScreenMediator("CPersonalRobotMediator") {
    opens<CPersonalRobotLayer>(PersonalNote::ShowRobot, ViewSlot::Second);
    opens<CPersonalEquipQuickViewLayer>(PersonalNote::ShowQuickView, ViewSlot::Second);
    confirms(PipeCode::P_EQUIP_INTERCHANGE_RES, &CPersonalRobotLayer::showModuleData);
}

CPersonalRobotUpgradeMediator::CPersonalRobotUpgradeMediator()
    : ScreenMediator("CPersonalRobotUpgradeMediator") {
    opens<CPersonalRobotUpgradeLayer>(PersonalNote::ShowUpgrade, ViewSlot::Second);
    confirms(PipeCode::P_ARMOR_UP_GRADE_RES, &CPersonalRobotUpgradeLayer::showUPResult);
}

CPersonalWeaponMediator::CPersonalWeaponMediator() : ScreenMediator("CPersonalWeaponMediator") {
    opens<CPersonalEquipmentInfoLayer, CArmorChildEntity>(PersonalNote::ShowWeapon, ViewSlot::Second);
}

CPersonalWeaponChangeMediator::CPersonalWeaponChangeMediator()
    : ScreenMediator("CPersonalWeaponChangeMediator") {
    opens<CPersonalWeaponsReplaceLayer, CArmorChildEntity>(PersonalNote::ShowChange, ViewSlot::Second);
    confirms(PipeCode::P_EQUIP_CHANGE_RES, &CPersonalWeaponsReplaceLayer::changeWeaponResult);
}

CPersonalWeaponInlayMediator::CPersonalWeaponInlayMediator()
    : ScreenMediator("CPersonalWeaponInlayMediator") {
    opens<CWeaponInlayCrystallLayer, CArmorChildEntity>(PersonalNote::ShowCrystals, ViewSlot::Second);
    confirms(PipeCode::P_CRYSTAL_SET_RES, &CWeaponInlayCrystallLayer::meltAndInlayResult);
    confirms(PipeCode::P_CRYSTAL_MOVE_RES, &CWeaponInlayCrystallLayer::meltAndInlayResult);
}

CPersonalStrengArmsMediator::CPersonalStrengArmsMediator() : ScreenMediator("CPersonalStrengArmsMediator") {
    opens<CPersonalStrengArmsLayer, CArmorChildEntity>(PersonalNote::ShowStrengthening, ViewSlot::Second);
    tells(PersonalNote::StoneIsIn, &CPersonalStrengArmsLayer::intoStoneRes);
    confirms(PipeCode::P_EQUIP_INTENSIFY_RES, &CPersonalStrengArmsMediator::strengthened);
}

// It counts for the player's task even when the screen has been left.
void CPersonalStrengArmsMediator::strengthened() {
    if (const auto open = screen<CPersonalStrengArmsLayer>()) open->showStrengResult();
    feature::reportTask(TaskEvent::StrengthenedAWeapon);
}
