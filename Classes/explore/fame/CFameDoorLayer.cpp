#include "explore/fame/CFameDoorLayer.h"

#include "core/modules/ModuleId.h"
#include "core/ui/MoveUFOAction.h"
#include "explore/fame/CFameModuleFacade.h"

bool CFameDoorLayer::init() {
    if (!DoorLayer::init(ModuleId::Fame, "FameDoor.json")) return false;
    onTap(
        "FameHallButton", [this] { notify(FameNote::GetHeroes); }, feature::Sound::Prompt);
    feature::setShown(find<engine::Button>("CelebrityButton"), false);  // for the ranks of the donors
    addShips(*this, Ships::Both, "tree_1");
    return true;
}

void CFameDoorLayer::onEnter() {
    constexpr int JustEntered = 0;
    DoorLayer::onEnter();
    notify(FameNote::GetRank, &JustEntered);
}
