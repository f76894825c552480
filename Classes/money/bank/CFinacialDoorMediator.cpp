/*
 * Connects the bank's notifications and server replies to its screens: notes open the entrance and
 * the savings screen, a confirmed transfer goes to operatorSuccess, and the state of a loan
 * becomes a prompt.
 */
#include "money/bank/CFinacialDoorMediator.h"

#include "money/bank/CFinacialAccessGoldLayer.h"
#include "money/bank/CFinacialDoorLayer.h"
#include "money/bank/CFinancialModuleFacade.h"

CFinacialDoorMediator::CFinacialDoorMediator() : ScreenMediator(NAME) {
    opens<CFinacialDoorLayer>(BankNote::ShowEntrance, feature::ViewSlot::Main);
    opens<CFinacialAccessGoldLayer>(BankNote::ShowSavings);
    confirms(PipeCode::P_DRAW_SAVE_MONEY_RES, &CFinacialAccessGoldLayer::operatorSuccess);
    tells(BankNote::LoanState, &CFinacialDoorMediator::tellOfLoan);
    // The bank only tells of a refusal.
    on(PipeCode::P_LOAN_RES, feature::succeeded);
    on(PipeCode::P_REFUND_RES, feature::succeeded);
}

// Each of the three texts is given expire. For the kind None it is the length of a loan that could
// be taken, not time that is left.
void CFinacialDoorMediator::tellOfLoan(const LoanState& loan) {
    feature::showPrompt(loan.kind == LoanState::None      ? "CFINACIAL_LOAN_STATE_1"
                        : loan.kind == LoanState::Running ? "CFINACIAL_LOAN_STATE_2"
                                                          : "CFINACIAL_LOAN_STATE_3",
                        loan.expire);
}
