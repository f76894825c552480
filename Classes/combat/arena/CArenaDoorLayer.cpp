#include "combat/arena/CArenaDoorLayer.h"

#include "combat/arena/ArenaRules.h"
#include "combat/arena/CArenaModuleFacade.h"
#include "core/modules/ModuleId.h"
#include "core/ui/MoveUFOAction.h"
#include "engine/ui/Layout.h"

bool CArenaDoorLayer::init() {
    constexpr const char* layout = "ArenaDoorUI.json";
    if (!DoorLayer::init(ModuleId::Arena, layout)) return false;
    engine::playLayoutAnimation(layout, "Animation0");
    engine::playLayoutAnimation(layout, "Animation1");
    onTap("qualifyingButton", [this] { notify(ArenaNote::GetLadder); });
    onTap("competitionButton", [this] {
        notify(currentMatch() == Match::None ? ArenaNote::GetChampions : ArenaNote::GetPairings);
    });
    addShips(*this, Ships::Both, "tree_3");
    return true;
}
