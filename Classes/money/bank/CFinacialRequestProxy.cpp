/*
 * Turns the bank's requests into protobuf messages and sends them, one method for each message.
 * The answers arrive elsewhere, in the mediator and the response proxy.
 */
#include "money/bank/CFinacialRequestProxy.h"

#include "Finance.pb.h"
#include "core/feature/Requests.h"

void CFinacialRequestProxy::doDrawMoneyReq(const int& gold) {
    // The amount goes into this message as text, while saving sends it as a number.
    feature::sendRequest<proto::DrawMoneyRequestData>(
        [&](auto& request) { request.set_gold(std::to_string(gold)); });
}

void CFinacialRequestProxy::doSaveMoneyReq(const int& gold) {
    feature::sendRequest<proto::SaveMoneyRequestData>([&](auto& request) { request.set_gold(gold); });
}

void CFinacialRequestProxy::doLoanReq(const int& credit) {
    feature::sendRequest<proto::LoanRequestData>([&](auto& request) { request.set_credit(credit); });
}

void CFinacialRequestProxy::doRefundReq() {
    feature::sendRequest<proto::RefundRequestData>();
}

void CFinacialRequestProxy::doSGetLoanExpireReq() {
    feature::sendRequest<proto::GetLoanExpireRequestData>();
}
