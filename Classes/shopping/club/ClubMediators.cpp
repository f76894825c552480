#include "shopping/club/ClubMediators.h"

#include "Club.pb.h"
#include "shopping/club/CClubCocktailPartyLayer.h"
#include "shopping/club/CClubDoorLayer.h"
#include "shopping/club/CClubLuxuryShopLayer.h"
#include "shopping/club/CClubModuleFacade.h"
#include "shopping/club/CClubProductionPlanLayer.h"

namespace {

// The same hostess introduces the whole club.
constexpr const char* ClubPrompt = "CClubDoorLayerAnimation";
constexpr int ClubIntroduction = 17;

}  // namespace

CClubDoorMediator::CClubDoorMediator() : ScreenMediator(NAME) {
    opens<CClubDoorLayer>(ClubNote::ShowEntrance, feature::ViewSlot::Main);
}

CClubBusinessMediator::CClubBusinessMediator() : ScreenMediator(NAME) {
    opens<CClubCocktailPartyLayer>(ClubNote::OpenParty, {ClubPrompt, ClubIntroduction});
    tellsOnceAnswered(ClubNote::PartyJoined, &CClubCocktailPartyLayer::onJoinBackFun);
}

CClubLuxuryMediator::CClubLuxuryMediator() : ScreenMediator(NAME) {
    opens<CClubLuxuryShopLayer>(ClubNote::OpenLuxuryShop, {ClubPrompt, ClubIntroduction});
    confirms(PipeCode::P_BUY_ITEM_RES, &GoodsShop::purchased);
}

CClubProductionPlanMediator::CClubProductionPlanMediator() : ScreenMediator(NAME) {
    opens<CClubProductionPlanLayer>(ClubNote::OpenPlans, {ClubPrompt, ClubIntroduction});
    confirms(PipeCode::P_COMPANY_PLAN_RES, &CClubProductionPlanLayer::joined);
}
