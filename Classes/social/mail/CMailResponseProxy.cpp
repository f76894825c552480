#include "social/mail/CMailResponseProxy.h"

#include "Consume.pb.h"
#include "Mail.pb.h"
#include "SystemMsg.pb.h"
#include "Work.pb.h"
#include "core/feature/Views.h"
#include "social/mail/CMailModuleFacade.h"

CMailResponseProxy::CMailResponseProxy() : ResponseProxy(NAME) {
    relay<proto::GetMailListResponseData>(MailNote::Mails);
    on(&CMailResponseProxy::onSendMsgSMRes);
    relay<proto::GetPlayerInfoResponseData>(MailNote::PlayerCard);
    relay<proto::ConsumePrivateEnterpriseAdResponseData>(MailNote::OfferTaken);
}

// Lines count for the daily tasks also while the message centre is closed.
void CMailResponseProxy::onSendMsgSMRes(const proto::SendMsgSMData& line) {
    sendNotification(MailNote::LineCame, &line);
    feature::reportTask(TaskEvent::WroteToTheCity);
}
