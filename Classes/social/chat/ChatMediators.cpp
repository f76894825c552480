#include "social/chat/ChatMediators.h"

#include "Chat.pb.h"
#include "Work.pb.h"
#include "social/chat/CChatApplyListLayer.h"
#include "social/chat/CChatFriendListLayer.h"
#include "social/chat/CChatInstantChatLayer.h"
#include "social/chat/CChatInviteFriendLayer.h"
#include "social/chat/CChatModuleFacade.h"
#include "social/chat/CChatSkillTeachLayer.h"

using feature::ViewSlot;

std::vector<int> CChatMainMediator::listNotificationInterests() const {
    return {ChatNote::Friends,          ChatNote::Applications,       ChatNote::ShowInvitation,
            PipeCode::P_DEL_FRIEND_RES, PipeCode::P_ACCEPT_APPLY_RES, ChatNote::PlayerCard};
}

void CChatMainMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case ChatNote::Friends:
            if (const auto* reply = notification.body<const proto::GetFriendListResponseData>())
                show<CChatFriendListLayer>(ViewSlot::Second, *reply);
            break;
        case ChatNote::Applications:
            if (const auto* reply = notification.body<const proto::GetApplyListResponseData>())
                show<CChatApplyListLayer>(ViewSlot::Second, *reply);
            break;
        case ChatNote::ShowInvitation:
            show<CChatInviteFriendLayer>(ViewSlot::Second);
            break;
        case PipeCode::P_DEL_FRIEND_RES:
            if (const auto friends = screen<CChatFriendListLayer>();
                friends && feature::succeeded(notification))
                friends->removeChosen();
            break;
        case PipeCode::P_ACCEPT_APPLY_RES:
            if (const auto applications = screen<CChatApplyListLayer>();
                applications && feature::succeeded(notification))
                applications->removeChosen();
            break;
        case ChatNote::PlayerCard:
            if (const auto* card = notification.body<const proto::GetPlayerInfoResponseData>())
                if (const auto page = screen<ChatPage>()) page->showFriendInfo(*card);
            break;
    }
}

std::vector<int> CChatSkillTeachMediator::listNotificationInterests() const {
    return {ChatNote::ShowSkillTeaching, PipeCode::P_ASK_LEARN_SKILL_RES};
}

void CChatSkillTeachMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const auto* teacher = notification.body<const FriendInfo>())
        show<CChatSkillTeachLayer>(ViewSlot::Second, *teacher);
    if (notification.getName() != PipeCode::P_ASK_LEARN_SKILL_RES) return;
    if (const auto lessons = screen<CChatSkillTeachLayer>(); lessons && feature::succeeded(notification))
        lessons->skillTeachRes();
}

std::vector<int> CChatInstantChatMediator::listNotificationInterests() const {
    return {ChatNote::ShowChat, ChatNote::LineCame, ChatNote::WaitingLines};
}

void CChatInstantChatMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const auto* partner = notification.body<const FriendInfo>())
        show<CChatInstantChatLayer>(ViewSlot::Second, *partner);
    const auto chat = screen<CChatInstantChatLayer>();
    if (!chat) return;
    if (notification.getName() == ChatNote::LineCame) chat->showLines();
    if (const auto* lines = notification.body<const proto::GetChatMsgResponseData>())
        chat->getChatMsgRes(*lines);
}
