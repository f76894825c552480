/*
 * Sets up three raid screens that follow each other: door, attackers, districts. Taps send
 * RaidNote notifications instead of opening the next screen directly, and each back button names
 * the screen before. Every init gives up with false before it looks for widgets if its base or its
 * layout fails.
 */
#include "combat/raid/RaidScreens.h"

#include "combat/raid/CProvocativeModuleFacade.h"
#include "combat/raid/RaidRules.h"
#include "core/modules/PipeManager.h"
#include "core/ui/LevelOpenUtil.h"
#include "core/ui/MoveUFOAction.h"
#include "core/ui/ResourceUtil.h"
#include "engine/ui/Layout.h"

bool CProvocativeDoorLayer::init() {
    constexpr const char* Layout = "ProvocativeDoorUI.json";
    if (!DoorLayer::init(ModuleId::Provocative, Layout)) return false;
    engine::playLayoutAnimation(Layout, "Animation0");
    onTap("mech_attackers", [this] {
        // A true answer means that the level tip was shown, and then the tap leads no further.
        if (!LevelOpenUtil::isShowLevelTip(ELevelOpen::RaidHiring)) notify(RaidNote::ShowAttackers);
    });
    onTap("mech_defender", [] { LevelOpenUtil::isShowLevelTip(ELevelOpen::RaidDefence); });
    LevelOpenUtil::setLevelTipVisible(find<engine::Button>("mech_attackers"), ELevelOpen::RaidHiring);
    LevelOpenUtil::setLevelTipVisible(find<engine::Button>("mech_defender"), ELevelOpen::RaidDefence);
    addShips(*this, Ships::Passing);
    return true;
}

bool CProvocativeMechAttackersLayer::init() {
    constexpr int FromRaid = 1001;
    if (!Screen::init() || !load("ProvocativeMechAttackersUI.json")) return false;
    feature::fillText(this, "remainTimeLable", hasRaidLeft() ? 1 : 0);
    onTap("confirmButton", [this] {
        // Asks again at the tap, since the number filled in above is not updated here; mayRaid
        // also shows the prompt when no raid is left.
        if (mayRaid()) notify(RaidNote::ShowAreas);
    });
    onTap("set_battle_button",
          [] { PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_SET_BATTLE, FromRaid); });
    onTap("back_btn", [this] { notify(RaidNote::ShowDoor); });
    bindHome(ModuleId::Provocative);
    return true;
}

bool CProvocativeSelectAreaLayer::init() {
    if (!Screen::init() || !load("ProvocativeSelectAraeLayer.json")) return false;
    for (int area = 1; area <= 4; ++area) {
        const auto button = find<engine::Button>("areaButton" + std::to_string(area));
        if (button) button->title = ResourceUtil::getCityAreaName(area);
        // The district is captured by value because the tap comes after the loop has ended; the
        // body points to the copy inside the handler.
        feature::onTap(button, [this, area] { notify(RaidNote::GetCompanies, &area); });
    }
    onTap("back_btn", [this] { notify(RaidNote::ShowAttackers); });
    bindHome(ModuleId::Provocative);
    return true;
}
