/*
 * Wires up the bank module: the table ties notifications to the commands that handle them and
 * names the server replies that the module listens for. Transfers, loans and repayments go to the
 * request proxy. Asking about credit is answered on the spot for a player without a loan, and
 * otherwise by the server through the response proxy; both ways end in the same LoanState
 * notification.
 */
#include "money/bank/CFinancialModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "money/bank/CFinacialDoorMediator.h"
#include "money/bank/CFinacialRequestProxy.h"
#include "money/bank/CFinacialResponseProxy.h"

namespace {

using CFinacialStartUpCommand = feature::StartUpCommand<BankNote::ShowEntrance, CFinacialDoorMediator,
                                                        CFinacialResponseProxy, CFinacialRequestProxy>;

// Only a player with a loan has to ask the server how long it still runs.
class CFinacialEnterCreditCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification&) override {
        const auto player = DataSource::getInstance().getPlayer();
        if (!player) return;
        if (player->loan == 0) {
            // With no loan there is nothing to ask the server, so the prompt gets a fixed 7 days
            // as the time a loan would run.
            const LoanState state{LoanState::None, 7};
            sendNotification(BankNote::LoanState, &state);
        } else if (const auto proxy = getFacade().proxy<CFinacialRequestProxy>()) {
            // The answer comes back later through CFinacialResponseProxy, which then sends the
            // LoanState notification.
            proxy->doSGetLoanExpireReq();
        }
    }
};

using CFinacialDrawMoneyCommand = feature::RequestCommand<&CFinacialRequestProxy::doDrawMoneyReq>;
using CFinacialSaveMoneyCommand = feature::RequestCommand<&CFinacialRequestProxy::doSaveMoneyReq>;
using CFinacialLoanReqCommand = feature::RequestCommand<&CFinacialRequestProxy::doLoanReq>;
using CFinacialRefundReqCommand = feature::RequestCommand<&CFinacialRequestProxy::doRefundReq>;

}  // namespace

// The table is built on the first call and then shared; the reference stays valid until the
// program ends.
const ModuleTable& CFinancialModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Financial,
        .commands =
            {
                command<CFinacialStartUpCommand>(ModuleId::Financial),
                command<CFinacialDrawMoneyCommand>(BankNote::DrawMoney),
                command<CFinacialSaveMoneyCommand>(BankNote::SaveMoney),
                command<CFinacialEnterCreditCommand>(BankNote::EnterCredit),
                command<CFinacialLoanReqCommand>(BankNote::Borrow),
                command<CFinacialRefundReqCommand>(BankNote::Repay),
            },
        .pipes = {PipeCode::P_DRAW_SAVE_MONEY_RES, PipeCode::P_REFUND_RES, PipeCode::P_LOAN_RES},
    };
    return table;
}
