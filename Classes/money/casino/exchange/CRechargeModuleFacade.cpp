/*
 * Sets up the casino exchange as a module: its table names the commands and the pipe whose replies
 * it takes. Starting the module registers the mediator and both proxies, and then asks for either
 * the coin or the prize screen. Later notifications to buy coins or exchange a prize go through
 * the two request commands to the request proxy.
 */
#include "money/casino/exchange/CRechargeModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/modules/StartTypes.h"
#include "money/casino/exchange/CCasinoChargeMediator.h"
#include "money/casino/exchange/ExchangeProxies.h"
#include "money/casino/exchange/WayBack.h"

namespace {

class CRechargeStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        // Registration comes first, so that the mediator is already there to receive the
        // notification sent at the end.
        getFacade().registerMediator(std::make_shared<CCasinoChargeMediator>());
        getFacade().registerProxy(std::make_shared<CRechargeRequestProxy>());
        getFacade().registerProxy(std::make_shared<CRechargeResponseProxy>());
        const WayBack wayBack = WayBack::from(notification.body<const std::map<std::string, int>>());
        // A start type other than Prizes leads to the coin screen.
        const bool forPrizes = notification.getType() == ExchangeStart::Prizes;
        // wayBack is a local, so a receiver has to copy the value, as ExchangeScreen does with its
        // own member.
        sendNotification(forPrizes ? ExchangeNote::ShowPrizes : ExchangeNote::ShowCoins, &wayBack);
    }
};

using CChargeCoinReqCommand = feature::RequestCommand<&CRechargeRequestProxy::doChargeCoinReq>;
using CChargePrizeReqCommand = feature::RequestCommand<&CRechargeRequestProxy::doPrizeExchangeReq>;

}  // namespace

const ModuleTable& CRechargeModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Recharge,
        .commands =
            {
                command<CRechargeStartUpCommand>(ModuleId::Recharge),
                command<CChargeCoinReqCommand>(ExchangeNote::BuyCoins),
                command<CChargePrizeReqCommand>(ExchangeNote::ExchangePrize),
            },
        .pipes = {PipeCode::P_SUPPLEMENT_COIN_RES},
    };
    return table;
}
