#include "explore/guildhall/CGuildhallDoorLayer.h"

#include "core/modules/ModuleId.h"
#include "core/ui/LevelOpenUtil.h"
#include "core/ui/MoveUFOAction.h"
#include "explore/guildhall/CGuildhallModuleFacade.h"
#include "explore/guildhall/Medals.h"

bool CGuildhallDoorLayer::init() {
    if (!DoorLayer::init(ModuleId::Guildhall, "GuildHallUI.json")) return false;
    const auto leadToExchange = [this](const char* button, MedalKind kind) {
        onTap(button, [this, kind] {
            constexpr int FirstPage = 1;
            notify(GuildhallNote::ShowExchange, &FirstPage, kind);
        });
    };
    leadToExchange("btn_1", YouthMedal);
    leadToExchange("btn_2", StoneMedal);
    leadToExchange("btn_3", CultureMedal);
    onTap("btn_4", [this] {
        if (!LevelOpenUtil::isShowLevelTip(ELevelOpen::Donation)) notify(GuildhallNote::ShowDonation);
    });
    LevelOpenUtil::setLevelTipVisible(find<engine::Button>("btn_4"), ELevelOpen::Donation);
    addShips(*this, Ships::Both, "tree_3");
    return true;
}
