#include "social/chat/CChatResponseProxy.h"

#include <algorithm>

#include "Chat.pb.h"
#include "Work.pb.h"
#include "core/model/CPlayer.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "social/chat/CChatModuleFacade.h"

namespace {

// A rescue asks for the player's friends too, to take some of them along.
bool isForRescue() {
    const auto player = DataSource::getInstance().getPlayer();
    const auto& running = PipeManager::getInstance().runningModules();
    return player && !player->friendListAnswered && std::ranges::count(running, ModuleId::Duplicate) > 0;
}

}  // namespace

CChatResponseProxy::CChatResponseProxy() : ResponseProxy(NAME) {
    on(&CChatResponseProxy::onGetFriendListRes);
    relay<proto::GetApplyListResponseData>(ChatNote::Applications);
    on(&CChatResponseProxy::onSendChatSMRes);
    relay<proto::GetPlayerInfoResponseData>(ChatNote::PlayerCard);
    relay<proto::GetChatMsgResponseData>(ChatNote::WaitingLines);
}

void CChatResponseProxy::onGetFriendListRes(const proto::GetFriendListResponseData& reply) {
    if (!isForRescue()) sendNotification(ChatNote::Friends, &reply);
}

// Kept also while no chat is open; that with the sender will show it.
void CChatResponseProxy::onSendChatSMRes(const proto::SendChatSMData& push) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    player->addMsgInfo({push.playerid(), player->id, push.message(), ""});
    sendNotification(ChatNote::LineCame);
}
