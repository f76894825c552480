/*
 * Offers two missions from one table, which gives each button its level feature, the note it sends
 * and the introduction it plays. The tap sends a request and does not open the mission's screen
 * itself.
 */
#include "combat/duplicate/CDuplicateDoorLayer.h"

#include "combat/duplicate/DuplicateModuleFacde.h"
#include "core/ui/LevelOpenUtil.h"
#include "core/ui/MoveUFOAction.h"
#include "engine/ui/Layout.h"

namespace {

struct Mission {
    const char* button;
    ELevelOpen feature;
    int request;
    const char* introduction;
};
// The tap callbacks keep references to these entries, so the table must outlive the screen.
constexpr Mission Missions[] = {
    {"capital_patrol", ELevelOpen::CapitalPatrol, DuplicateNote::GetBoughtPatrols,
     "DuplicateEscortAniminationLayer"},
    {"global_rescue", ELevelOpen::GlobalRescue, DuplicateNote::GetBoughtRescues, "DuplicateAniminationLayer"},
};

}  // namespace

bool CDuplicateDoorLayer::init() {
    constexpr const char* Layout = "DuplicateDoorUI.json";
    constexpr int CaptainsIntroduction = 18;
    if (!DoorLayer::init(ModuleId::Duplicate, Layout)) return false;
    engine::playLayoutAnimation(Layout, "Animation0");
    for (const Mission& mission : Missions) {
        LevelOpenUtil::setLevelTipVisible(find<engine::Button>(mission.button), mission.feature);
        onTap(mission.button, [this, &mission] {
            // When this returns true the tap ends here, without a request or an introduction.
            if (LevelOpenUtil::isShowLevelTip(mission.feature)) return;
            notify(mission.request);
            feature::showIntro(mission.introduction, CaptainsIntroduction);
        });
    }
    addShips(*this, Ships::Both);
    return true;
}
