#include "shopping/club/CClubDoorLayer.h"

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/MoveUFOAction.h"
#include "engine/ui/Layout.h"
#include "shopping/club/CClubModuleFacade.h"

bool CClubDoorLayer::init() {
    constexpr const char* Layout = "ClubDoorUI.json";
    if (!DoorLayer::init(ModuleId::Club, Layout)) return false;
    constexpr std::pair<const char*, int> Places[] = {{"btn_cocktail_party", ClubNote::OpenParty},
                                                      {"btn_luxury", ClubNote::OpenLuxuryShop},
                                                      {"btn_production_plan", ClubNote::OpenPlans}};
    for (const auto& [button, place] : Places)
        onTap(
            button, [this, place = place] { enter(place); }, feature::Sound::ButtonAtEnd);
    engine::playLayoutAnimation(Layout, "Animation0");
    addShips(*this, Ships::Passing);
    return true;
}

void CClubDoorLayer::enter(int place) {
    const auto player = DataSource::getInstance().getPlayer();
    if (player && player->hasEnterprise())
        notify(place);
    else
        feature::showPrompt("CLCUB_DOOR_ERROR_BOBY");
}
