#include "league/market/CLeagueConsignmentMarketDoorLayer.h"

#include "core/modules/ModuleId.h"
#include "league/CLeagueModuleFacade.h"
#include "league/association/Associations.h"

bool CLeagueConsignmentMarketDoorLayer::init() {
    if (!DoorLayer::init(ModuleId::League, "MarketDoorUI.json")) return false;
    feature::fillText(this, "dec_label", readAssociation(ownAssociationId()).name);
    onTap("btn_buy", [this] { notify(LeagueNote::GetOffers); });
    onTap("btn_sale", [this] { notify(LeagueNote::GetOwnOffers); });
    onTap("btn_backtoleague", [this] { onClickLeftButton(); });
    bindHome(ModuleId::League);
    return true;
}

void CLeagueConsignmentMarketDoorLayer::onClickLeftButton() {
    notify(LeagueNote::ShowOwnLeague);
}
