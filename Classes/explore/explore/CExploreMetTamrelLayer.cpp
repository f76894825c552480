#include "explore/explore/CExploreMetTamrelLayer.h"

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "explore/explore/CExploreModuleFacade.h"
#include "explore/explore/Drilling.h"
#include "explore/explore/ExploreEvents.h"

bool CExploreMetTamrelLayer::init() {
    if (!Screen::init() || !load("ExploerHuTamRelMainUI.json")) return false;
    onTap("btn_back", [this] { returnToArea(LostAge); });
    onTap("btn_drill", [this] { hire(); });
    return true;
}

void CExploreMetTamrelLayer::hire() {
    const auto player = DataSource::getInstance().getPlayer();
    if (player && player->gold >= drilling::Price) {
        notify(ExploreNote::ShowWeapons);
        return;
    }
    feature::showPrompt("PROMPT_COOL_COINS_NEEDED_PUNCH");
    returnToArea(LostAge);
}
