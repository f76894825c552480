#include "social/mail/MailMediators.h"

#include "Consume.pb.h"
#include "SystemMsg.pb.h"
#include "Work.pb.h"
#include "social/mail/CMailMainLayer.h"
#include "social/mail/CMailModuleFacade.h"
#include "social/mail/CMessageCenterLayer.h"

using feature::ViewSlot;

CMailMainMediator::CMailMainMediator() : ScreenMediator(NAME) {
    opens<CMailMainLayer, proto::GetMailListResponseData>(MailNote::Mails, ViewSlot::Second);
    confirms(PipeCode::P_DEL_MAIL_RES, &CMailMainLayer::updateMailList);
    confirms(PipeCode::P_GET_MAIL_ITEM_RES, &CMailMainLayer::updateReceiveBtn);
    tellsOnceAnswered(MailNote::OfferTaken, &CMailMainLayer::adConsumeRes);
}

CMessageCenterMediator::CMessageCenterMediator() : ScreenMediator(NAME) {
    opens<CMessageCenterLayer>(MailNote::ShowMessageCentre, ViewSlot::Second);
    tells(MailNote::LineCame, &CMessageCenterLayer::receiveMessage);
    tells(MailNote::PlayerCard, &CMessageCenterLayer::getPlayerInfoRes);
    tells(PipeCode::P_ADD_FRIEND_RES, &CMessageCenterLayer::addFriendRes);
}
