#include "combat/arena/CArenaDoorLayer.h"

#include "combat/arena/ArenaRules.h"
#include "combat/arena/CArenaModuleFacade.h"
#include "core/modules/ModuleId.h"
#include "core/ui/MoveUFOAction.h"
#include "engine/ui/Layout.h"

bool CArenaDoorLayer::init() {
    constexpr const char* Layout = "ArenaDoorUI.json";
    if (!DoorLayer::init(ModuleId::Arena, Layout)) return false;
    engine::playLayoutAnimation(Layout, "Animation0");
    engine::playLayoutAnimation(Layout, "Animation1");
    onTap("qualifyingButton", [this] { notify(ArenaNote::GetLadder); });
    onTap("competitionButton", [this] {
        notify(currentMatch() == Match::None ? ArenaNote::GetChampions : ArenaNote::GetPairings);
    });
    addShips(*this, Ships::Both, "tree_3");
    return true;
}
