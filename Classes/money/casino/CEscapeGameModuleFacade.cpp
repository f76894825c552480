/*
 * Wires up the casino module. Its start command registers the proxies and mediators and then shows
 * a screen; later notifications for starting a game, giving an award and reporting a result are
 * each handed to a method of the request proxy. The one reply listed in the table concerns the
 * start of a game, while results come in through the response proxy.
 */
#include "money/casino/CEscapeGameModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "money/casino/CasinoMediators.h"
#include "money/casino/CasinoProxies.h"

namespace {

class CEscapeGameStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        getFacade().registerProxy(std::make_shared<CEscapeGameRequestProxy>());
        getFacade().registerProxy(std::make_shared<CEscapeGameResponseProxy>());
        getFacade().registerMediator(std::make_shared<CCasinoDoorMediator>());
        getFacade().registerMediator(std::make_shared<CCowRunGameMediator>());
        getFacade().registerMediator(std::make_shared<CFishingMediator>());
        getFacade().registerMediator(std::make_shared<CEscapeGameMainMediator>());
        getFacade().registerMediator(std::make_shared<CEscapeGameMediator>());
        // The type of the starting notification names the first screen: 0 stands for the entrance,
        // and 1003 goes directly to the fishing entry. The screen's notification is sent last,
        // because the mediators that open screens must be registered before they can hear it.
        const int screen = notification.getType();
        sendNotification(screen == 0 ? CasinoNote::ShowEntrance : screen);
    }
};

using CEscapeConsumeCoinReqCommand = feature::RequestCommand<&CEscapeGameRequestProxy::doConsumeCoinReq>;
using CEscapeCasinoAwardReqCommand = feature::RequestCommand<&CEscapeGameRequestProxy::doCasinoAwardReq>;
using CEscapeSendAwardResultCommand = feature::RequestCommand<&CEscapeGameRequestProxy::doGameResultReq>;

}  // namespace

const ModuleTable& CEscapeGameModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::EscapeGame,
        .commands =
            {
                command<CEscapeGameStartUpCommand>(ModuleId::EscapeGame),
                command<CEscapeConsumeCoinReqCommand>(CasinoNote::StartGame),
                command<CEscapeCasinoAwardReqCommand>(CasinoNote::Award),
                command<CEscapeSendAwardResultCommand>(CasinoNote::ReportResult),
            },
        .pipes = {PipeCode::P_GAME_START_RES},
    };
    return table;
}
