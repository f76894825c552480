/*
 * Translates the server's answer about a loan's remaining time into a LoanState and announces it
 * within the module.
 */
#include "money/bank/CFinacialResponseProxy.h"

#include "Finance.pb.h"
#include "money/bank/CFinancialModuleFacade.h"

CFinacialResponseProxy::CFinacialResponseProxy() : ResponseProxy(NAME) {
    on(&CFinacialResponseProxy::onGetLoanExpireRes);
}

void CFinacialResponseProxy::onGetLoanExpireRes(const proto::GetLoanExpireResponseData& reply) {
    // An expire of 0 counts as expired. The state lives on the stack, so receivers mustn't keep
    // the pointer after the call.
    const LoanState state{reply.expire() > 0 ? LoanState::Running : LoanState::Expired, reply.expire()};
    sendNotification(BankNote::LoanState, &state);
}
