#include "money/bank/CFinacialDoorMediator.h"

#include "money/bank/CFinacialAccessGoldLayer.h"
#include "money/bank/CFinacialDoorLayer.h"
#include "money/bank/CFinancialModuleFacade.h"

std::vector<int> CFinacialDoorMediator::listNotificationInterests() const {
    return {PipeCode::P_DRAW_SAVE_MONEY_RES, PipeCode::P_LOAN_RES,  PipeCode::P_REFUND_RES,
            BankNote::ShowEntrance,          BankNote::ShowSavings, BankNote::LoanState};
}

void CFinacialDoorMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case BankNote::ShowEntrance:
            show<CFinacialDoorLayer>(feature::ViewSlot::Main);
            break;
        case BankNote::ShowSavings:
            show<CFinacialAccessGoldLayer>(feature::ViewSlot::MainWithoutNavigator);
            break;
        case PipeCode::P_DRAW_SAVE_MONEY_RES:
            if (const auto savings = screen<CFinacialAccessGoldLayer>();
                savings && feature::succeeded(notification))
                savings->operatorSuccess();
            break;
        case PipeCode::P_LOAN_RES:
        case PipeCode::P_REFUND_RES:
            feature::succeeded(notification);  // the bank says no more
            break;
        case BankNote::LoanState:
            if (const auto* loan = notification.body<const LoanState>())
                feature::showPrompt("CFINACIAL_LOAN_STATE_" + std::to_string(loan->kind), loan->expire);
            break;
    }
}
