#include "social/chat/CChatResponseProxy.h"

#include "Chat.pb.h"
#include "Work.pb.h"
#include "core/model/CPlayer.h"
#include "social/chat/CChatModuleFacade.h"

CChatResponseProxy::CChatResponseProxy() : ResponseProxy(NAME) {
    relay<proto::GetFriendListResponseData>(ChatNote::Friends);
    relay<proto::GetApplyListResponseData>(ChatNote::Applications);
    on(&CChatResponseProxy::onSendChatSMRes);
    relay<proto::GetPlayerInfoResponseData>(ChatNote::PlayerCard);
    relay<proto::GetChatMsgResponseData>(ChatNote::WaitingLines);
}

// Kept also while no chat is open; that with the sender will show it.
void CChatResponseProxy::onSendChatSMRes(const proto::SendChatSMData& push) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    player->addMsgInfo({push.playerid(), player->id, push.message(), ""});
    sendNotification(ChatNote::LineCame);
}
