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

CClubDoorMediator::CClubDoorMediator() : ShopMediator(NAME) {
    on(ClubNote::ShowEntrance, [this](const auto&) { show<CClubDoorLayer>(feature::ViewSlot::Main); });
}

CClubBusinessMediator::CClubBusinessMediator() : ShopMediator(NAME) {
    opens<CClubCocktailPartyLayer>(ClubNote::OpenParty, {ClubPrompt, ClubIntroduction});
    tells(ClubNote::PartyJoined, &CClubCocktailPartyLayer::onJoinBackFun);
}

CClubLuxuryMediator::CClubLuxuryMediator() : ShopMediator(NAME) {
    opens<CClubLuxuryShopLayer>(ClubNote::OpenLuxuryShop, {ClubPrompt, ClubIntroduction});
    sells();
}

CClubProductionPlanMediator::CClubProductionPlanMediator() : ShopMediator(NAME) {
    opens<CClubProductionPlanLayer>(ClubNote::OpenPlans, {ClubPrompt, ClubIntroduction});
    on(PipeCode::P_COMPANY_PLAN_RES, [this](const CoreMVC::Notification& notification) {
        const auto plans = screen<CClubProductionPlanLayer>();
        if (plans && feature::succeeded(notification)) plans->joined();
    });
}
