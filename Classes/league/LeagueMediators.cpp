#include "league/LeagueMediators.h"

#include "Assn.pb.h"
#include "core/model/FightResultData.h"
#include "league/CLeagueModuleFacade.h"
#include "league/association/CLeagueDoorLayer.h"
#include "league/association/CLeagueEnterLeagueLayer.h"
#include "league/association/CLeagueSelectJoinLayer.h"
#include "league/fight/CLeagueSocietiesFightingLayer.h"
#include "league/fight/CLeagueSocietiesFightingProcessLayer.h"
#include "league/fight/CLeagueSocietiesFightingResultLayer.h"
#include "league/market/CLeagueConsignmentItemLayer.h"
#include "league/market/CLeagueConsignmentMarketBuyLayerr.h"
#include "league/market/CLeagueConsignmentMarketDoorLayer.h"
#include "league/market/CLeagueConsignmentMarketSellLayer.h"
#include "league/market/CLeagueWarehouseLayer.h"

using CoreMVC::Notification;
using feature::ViewSlot;

namespace {

LeagueInfo leaguesOf(const CoreMVC::Facade& facade) {
    const auto door = facade.mediator<CLeagueDoorMediator>();
    return door ? door->leagues() : LeagueInfo();
}

}  // namespace

CLeagueDoorMediator::CLeagueDoorMediator() : ScreenMediator(NAME) {
    on(LeagueNote::ShowDoor, [this](const Notification& notification) {
        const auto* leagues = notification.body<const LeagueInfo>();
        if (!leagues) return;
        leagues_ = *leagues;
        show<CLeagueDoorLayer>(ViewSlot::Main, leagues_.day);
    });
}

CLeagueSelectJoinMediator::CLeagueSelectJoinMediator() : ScreenMediator(NAME) {
    using Choice = CLeagueSelectJoinLayer;
    const auto opensChoice = [this](int notification, Choice::Mode mode) {
        on(notification, [this, mode](const auto&) {
            show<Choice>(ViewSlot::MainWithoutNavigator, mode, leaguesOf(getFacade()));
        });
    };
    opensChoice(LeagueNote::ShowChoiceToJoin, Choice::Mode::Join);
    opensChoice(LeagueNote::ShowChoiceToChange, Choice::Mode::Change);
    confirms(PipeCode::P_JOIN_ASSN_RES, &Choice::joinLeagueSuccessDialog);
    confirms(PipeCode::P_CHANGE_ASSN_RES, &Choice::joinLeagueSuccessDialog);
}

CLeagueEnterLeagueMediator::CLeagueEnterLeagueMediator() : ScreenMediator(NAME) {
    opens<CLeagueEnterLeagueLayer>(LeagueNote::ShowOwnLeague);
}

CLeagueConsignmentMarketMediator::CLeagueConsignmentMarketMediator() : ScreenMediator(NAME) {
    opens<CLeagueConsignmentMarketDoorLayer>(LeagueNote::ShowMarket);
    opens<CLeagueConsignmentMarketBuyLayerr, std::vector<ConsignmentInfo>>(LeagueNote::ShowOffers);
    opens<CLeagueConsignmentMarketSellLayer, std::vector<ConsignmentInfo>>(LeagueNote::ShowOwnOffers);
    opens<CLeagueConsignmentItemLayer, ItemForSale>(LeagueNote::SetPrice);
    confirms(PipeCode::P_BUY_CONSIGNMENT_RES, &CLeagueConsignmentMarketBuyLayerr::buyItemRes);
    confirms(PipeCode::P_SET_CONSIGNMENT_RES, &CLeagueConsignmentItemLayer::consignmentFinishRes);
    confirms(PipeCode::P_CANCEL_CONSIGNMENT_RES, &CLeagueConsignmentMarketSellLayer::cancleConsignmentDialog);
}

CLeagueWarehouseMediator::CLeagueWarehouseMediator() : ScreenMediator(NAME) {
    opens<CLeagueWarehouseLayer>(LeagueNote::ShowWarehouse);
}

CLeagueSocietiesFightingMediator::CLeagueSocietiesFightingMediator() : ScreenMediator(NAME) {
    using Battlefield = CLeagueSocietiesFightingProcessLayer;
    opensFight<proto::GetMyAssnVsInfoResponseData, CLeagueSocietiesFightingLayer>(LeagueNote::ShowOwnFight);
    opensFight<proto::EnterBattleResponseData, Battlefield>(LeagueNote::ShowBattle);
    on(LeagueNote::ShowAllFights, [this](const Notification& notification) {
        const auto* reply = notification.body<const proto::GetAssnVsInfoResponseData>();
        if (!reply) return;
        std::vector<FightSide> all;
        for (const proto::VsInfo& fight : reply->group())
            for (FightSide& side : fightSides(fight.info(), leaguesOf(getFacade())))
                all.push_back(std::move(side));
        show<CLeagueSocietiesFightingResultLayer>(ViewSlot::MainWithoutNavigator, std::move(all));
    });
    tells(LeagueNote::MemberEntered, &Battlefield::receiveEnterMsg);
    tells(LeagueNote::MemberLeft, &Battlefield::receiveExitMsg);
    tells(LeagueNote::BoutWon, &Battlefield::receiveWinerMsg);
    tellsOnceAnswered(LeagueNote::FightResult, &Battlefield::receiveBattleData);
}

template <class Reply, class Fight>
void CLeagueSocietiesFightingMediator::opensFight(int notification) {
    on(notification, [this](const Notification& note) {
        const auto* reply = note.body<const Reply>();
        if (!reply) return;
        const auto sides = fightSides(reply->info(), leaguesOf(getFacade()));
        if (const auto pairing = pairingOf(sides, ownAssociationId()))
            show<Fight>(ViewSlot::MainWithoutNavigator, *pairing);
        else
            feature::showPrompt("LEAGUE_NO_FIGHT_INFO");
    });
}
