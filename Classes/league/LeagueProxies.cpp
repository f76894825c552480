#include "league/LeagueProxies.h"

#include <vector>

#include "Assn.pb.h"
#include "core/feature/Questions.h"
#include "core/feature/Requests.h"
#include "core/model/DataUtil.h"
#include "core/model/FightResultData.h"
#include "core/modules/PipeManager.h"
#include "league/CLeagueModuleFacade.h"
#include "league/LeagueRecords.h"

using feature::sendRequest;

void CLeagueRequestProxy::doGetAssnInfoReq() {
    sendRequest<proto::GetAssnInfoRequestData>();
}

void CLeagueRequestProxy::doJoinAssnRequestReq(const std::string& leagueId) {
    sendRequest<proto::JoinAssnRequestData>([&](auto& request) { request.set_assn(leagueId); });
}

void CLeagueRequestProxy::doChangeLeagueReq(const std::string& leagueId) {
    sendRequest<proto::ChangeAssnRequestData>([&](auto& request) { request.set_assn(leagueId); });
}

void CLeagueRequestProxy::doGetALLConsignmentReq() {
    sendRequest<proto::GetConsignmentRequestData>([](auto& request) { request.set_type("1"); });
}

void CLeagueRequestProxy::doGetConsignmentReq() {
    sendRequest<proto::GetPlayerConsignmentRequestData>();
}

void CLeagueRequestProxy::doBuyConsignmentReq(const ConsignmentInfo& offer) {
    sendRequest<proto::BuyConsignmentRequestData>([&](auto& request) {
        request.set_id(offer.id);
        request.set_itemid(offer.itemid);
        request.set_price(offer.price);
    });
}

void CLeagueRequestProxy::doSetConsignmentReq(const ConsignmentInfo& offer) {
    sendRequest<proto::SetConsignmentRequestData>([&](auto& request) {
        request.set_id(offer.id);
        request.set_itemid(offer.itemid);
        request.set_price(offer.price);
    });
}

void CLeagueRequestProxy::doCancelConsignmentReq(const ConsignmentInfo& offer) {
    sendRequest<proto::CancelConsignmentRequestData>([&](auto& request) {
        request.set_id(offer.id);
        request.set_itemid(offer.itemid);
    });
}

void CLeagueRequestProxy::doGetItemListRequest(const ItemListQuery& query) {
    PipeManager::getInstance().sendMessage(PipeCode::P_GET_ITEM_LIST, &query);
}

void CLeagueRequestProxy::doGetMyAssnVsInfoReq() {
    sendRequest<proto::GetMyAssnVsInfoRequestData>();
}

void CLeagueRequestProxy::doGetAssnVsInfoReq() {
    sendRequest<proto::GetAssnVsInfoRequestData>();
}

void CLeagueRequestProxy::doEnterBattleReq() {
    sendRequest<proto::EnterBattleRequestData>();
}

void CLeagueRequestProxy::doExitBattleReq() {
    sendRequest<proto::ExitBattleRequestData>();
}

CLeagueResponseProxy::CLeagueResponseProxy() : ResponseProxy(NAME) {
    on(&CLeagueResponseProxy::onGetAssInfoRes);
    on(&CLeagueResponseProxy::onGetConsignmentRes);
    on(&CLeagueResponseProxy::onGetPlayerConsignmentRes);
    on(&CLeagueResponseProxy::OnFightResultSM);
    relay<proto::GetMyAssnVsInfoResponseData>(LeagueNote::ShowOwnFight);
    relay<proto::GetAssnVsInfoResponseData>(LeagueNote::ShowAllFights);
    relay<proto::EnterBattleResponseData>(LeagueNote::ShowBattle);
    relay<proto::EnterBattleSMData>(LeagueNote::MemberEntered);
    relay<proto::ExitBattleSMData>(LeagueNote::MemberLeft);
    relay<proto::WinAssnBattleSMData>(LeagueNote::BoutWon);
    expects<proto::ChallengeInfoSMData>();  // the player sees the opponent in the replay
}

void CLeagueResponseProxy::onGetAssInfoRes(const proto::GetAssInfoResponseData& reply) {
    LeagueInfo info{.day = reply.day()};
    for (const proto::Property& league : reply.assninfo()) info.members[league.name()] = league.value();
    sendNotification(LeagueNote::ShowDoor, &info);
}

namespace {

template <class Offers>
std::vector<ConsignmentInfo> consignments(const Offers& offers) {
    std::vector<ConsignmentInfo> infos;
    for (const proto::Consignment& offer : offers)
        infos.push_back({offer.playerid(), offer.id(), offer.itemid(), offer.playername(), offer.price(),
                         offer.endtime()});
    return infos;
}

}  // namespace

void CLeagueResponseProxy::onGetConsignmentRes(const proto::GetConsignmentResponseData& reply) {
    const auto offers = consignments(reply.consignment());
    sendNotification(LeagueNote::ShowOffers, &offers);
}

void CLeagueResponseProxy::onGetPlayerConsignmentRes(const proto::GetPlayerConsignmentResponseData& reply) {
    const auto offers = consignments(reply.consignment());
    sendNotification(LeagueNote::ShowOwnOffers, &offers);
}

void CLeagueResponseProxy::OnFightResultSM(const proto::FightResultSMData& push) {
    FightResultData fight;
    DataUtil::parseFightResultData(&fight, &push);
    sendNotification(LeagueNote::FightResult, &fight);
}
