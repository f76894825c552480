#include "social/social/CSocialModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "social/social/CSocialRequestProxy.h"
#include "social/social/CSocialResponseProxy.h"
#include "social/social/SocialMediators.h"

namespace {

using CSocialStartUpCommand =
    feature::StartUpCommand<SocialNote::GetNpcs, CSocialHomeMediator, CLoveValleyMediator,
                            CSocialGiftMediator, CSocialRequestProxy, CSocialResponseProxy>;

using CSocialGetNpcReqCommand = feature::RequestCommand<&CSocialRequestProxy::doGetNpcReq>;
using CSocialGetAddSocialCountReqCommand =
    feature::RequestCommand<&CSocialRequestProxy::doGetAddSocialCountReq>;
using CSocialAddSocialTimesReqCommand = feature::RequestCommand<&CSocialRequestProxy::doAddSocialTimesReq>;
using CSocialGetGiftListReqCommand = feature::RequestCommand<&CSocialRequestProxy::doGetGiftListReq>;
using CSocialSendGiftReqCommand = feature::RequestCommand<&CSocialRequestProxy::doSendGiftReq>;
using CItemShowViewCommand = feature::RequestCommand<&CSocialRequestProxy::doCarExchangeReq>;
using CSocialUseJinLuanCardCommand = feature::RequestCommand<&CSocialRequestProxy::doUseJinluanReq>;
using CItemActivitiesCommand = feature::RequestCommand<&CSocialRequestProxy::doRolledSheetsReq>;
using CIntercourseActivityCommand = feature::RequestCommand<&CSocialRequestProxy::doIntercourseReq>;
using CSocialInitiativeCommand = feature::RequestCommand<&CSocialRequestProxy::doNoSocialIntercourseReq>;

}  // namespace

const ModuleTable& CSocialModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Social,
        .commands =
            {
                command<CSocialStartUpCommand>(ModuleId::Social),
                command<CSocialGetNpcReqCommand>(SocialNote::GetNpcs),
                command<CSocialGetAddSocialCountReqCommand>(SocialNote::GetSocialCountOffer),
                command<CSocialAddSocialTimesReqCommand>(SocialNote::BuySocialCount),
                command<CSocialGetGiftListReqCommand>(SocialNote::GetGifts),
                command<CSocialSendGiftReqCommand>(SocialNote::GiveGift),
                command<CItemShowViewCommand>(SocialNote::ExchangeCard),
                command<CSocialUseJinLuanCardCommand>(SocialNote::UseMarriageCard),
                command<CItemActivitiesCommand>(SocialNote::SpendNight),
                command<CIntercourseActivityCommand>(SocialNote::GoOut),
                command<CSocialInitiativeCommand>(SocialNote::RefuseDate),
            },
        .pipes = {PipeCode::P_ADD_SOCIAL_INTERCOURSE_RES, PipeCode::P_EXCHANGE_RES, PipeCode::P_USE_ITEM_RES},
    };
    return table;
}
