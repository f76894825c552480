#include "social/mail/MailMediators.h"

#include "Consume.pb.h"
#include "SystemMsg.pb.h"
#include "Work.pb.h"
#include "shopping/cbd/CCBDExpenseFinishLayer.h"
#include "social/mail/CMailMainLayer.h"
#include "social/mail/CMailModuleFacade.h"
#include "social/mail/CMessageCenterLayer.h"

using feature::ViewSlot;

std::vector<int> CMailMainMediator::listNotificationInterests() const {
    return {MailNote::Mails, PipeCode::P_DEL_MAIL_RES, PipeCode::P_GET_MAIL_ITEM_RES, MailNote::OfferTaken};
}

void CMailMainMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const auto* mails = notification.body<const proto::GetMailListResponseData>())
        show<CMailMainLayer>(ViewSlot::Second, *mails);
    const auto mailbox = screen<CMailMainLayer>();
    if (!mailbox) return;
    if (const auto* visit = notification.body<const proto::ConsumePrivateEnterpriseAdResponseData>())
        feature::showView(engine::create<CCBDExpenseFinishLayer>(std::weak_ptr<feature::ScreenMediator>(),
                                                                 ConsumeResultInfo(*visit)),
                          ViewSlot::Tip);
    switch (notification.getName()) {
        case PipeCode::P_DEL_MAIL_RES:
            if (feature::succeeded(notification)) sendNotification(MailNote::GetMails);
            break;
        case PipeCode::P_GET_MAIL_ITEM_RES:
            if (feature::succeeded(notification)) mailbox->updateReceiveBtn();
            break;
    }
}

std::vector<int> CMessageCenterMediator::listNotificationInterests() const {
    return {MailNote::ShowMessageCentre, MailNote::LineCame, MailNote::PlayerCard,
            PipeCode::P_ADD_FRIEND_RES};
}

void CMessageCenterMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == MailNote::ShowMessageCentre) show<CMessageCenterLayer>(ViewSlot::Second);
    const auto centre = screen<CMessageCenterLayer>();
    if (!centre) return;
    if (const auto* line = notification.body<const proto::SendMsgSMData>()) centre->receiveMessage(*line);
    if (const auto* card = notification.body<const proto::GetPlayerInfoResponseData>())
        centre->getPlayerInfoRes(*card);
    if (notification.getName() == PipeCode::P_ADD_FRIEND_RES) centre->addFriendRes(notification);
}
