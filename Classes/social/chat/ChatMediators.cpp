/*
 * Maps the module's notifications and the server's confirmations to screens. A mediator opens its
 * screens with opens(), given the type of the body where there is one, and passes later news to
 * methods of the screen with confirms() and tells(). The screens all name the same view slot,
 * Second.
 */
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

CChatMainMediator::CChatMainMediator() : ScreenMediator(NAME) {
    opens<CChatFriendListLayer, proto::GetFriendListResponseData>(ChatNote::Friends, ViewSlot::Second);
    opens<CChatApplyListLayer, proto::GetApplyListResponseData>(ChatNote::Applications, ViewSlot::Second);
    opens<CChatInviteFriendLayer>(ChatNote::ShowInvitation, ViewSlot::Second);
    // These pipes bring the outcome of a request made from the page, which can then bring its list
    // up to date.
    confirms(PipeCode::P_DEL_FRIEND_RES, &CChatFriendListLayer::delFriendResultRes);
    confirms(PipeCode::P_ACCEPT_APPLY_RES, &CChatApplyListLayer::updateApplyListRes);
    // Names the method of the base class, so the card isn't tied to a single page.
    tells(ChatNote::PlayerCard, &ChatPage::showFriendInfo);
}

CChatSkillTeachMediator::CChatSkillTeachMediator() : ScreenMediator(NAME) {
    opens<CChatSkillTeachLayer, FriendInfo>(ChatNote::ShowSkillTeaching, ViewSlot::Second);
    confirms(PipeCode::P_ASK_LEARN_SKILL_RES, &CChatSkillTeachLayer::skillTeachRes);
}

CChatInstantChatMediator::CChatInstantChatMediator() : ScreenMediator(NAME) {
    opens<CChatInstantChatLayer, FriendInfo>(ChatNote::ShowChat, ViewSlot::Second);
    // Carries no body: the line is already in the player's record when this is sent, and
    // showLines() reads it from there.
    tells(ChatNote::LineCame, &CChatInstantChatLayer::showLines);
    tells(ChatNote::WaitingLines, &CChatInstantChatLayer::getChatMsgRes);
}
