/*
 * Ties the module's notifications to commands and sets up the objects that serve them. The
 * start-up command registers the proxies and mediators; the others are aliases that name one
 * CChatRequestProxy method apiece. A screen sends a ChatNote, the matching command makes the
 * request, and CChatResponseProxy turns a reply into another ChatNote, for which a mediator opens
 * or updates a screen. Plain confirmations skip that proxy: the mediators take them from the
 * pipes.
 */
#include "social/chat/CChatModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "social/chat/CChatRequestProxy.h"
#include "social/chat/CChatResponseProxy.h"
#include "social/chat/ChatMediators.h"

namespace {

// Bound to the module's own id in the table below. The request proxy belongs here because the
// request commands name its methods; the mediators belong here because the replies would otherwise
// find no screen to open.
class CChatStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification&) override {
        getFacade().registerProxy(std::make_shared<CChatRequestProxy>());
        getFacade().registerProxy(std::make_shared<CChatResponseProxy>());
        getFacade().registerMediator(std::make_shared<CChatMainMediator>());
        getFacade().registerMediator(std::make_shared<CChatSkillTeachMediator>());
        getFacade().registerMediator(std::make_shared<CChatInstantChatMediator>());
    }
};

using CChatGetFriendListCommand = feature::RequestCommand<&CChatRequestProxy::doGetFriendListReq>;
using CChatShowModuleViewCommand = CChatGetFriendListCommand;  // the answer opens the list
using CChatDelFriendInfoCommand = feature::RequestCommand<&CChatRequestProxy::doDelFriendInfoReq>;
using CChatGetApplyListCommand = feature::RequestCommand<&CChatRequestProxy::doGetApplyListReq>;
using CChatAcceptOrRefuseApplyCommand = feature::RequestCommand<&CChatRequestProxy::doAcceptOrRefuseApplyReq>;
using CChatAskLearnSkillCommand = feature::RequestCommand<&CChatRequestProxy::doAskLearnSkillReq>;
using CChatSendChatMessageCommand = feature::RequestCommand<&CChatRequestProxy::doSendChatMessageReq>;
using CChatInvitePlayerCMCommand = feature::RequestCommand<&CChatRequestProxy::doInvitePlayerCMReq>;
using CChatGetFriendInfoCommand = feature::RequestCommand<&CChatRequestProxy::doGetPlayerInfoReq>;
using CChatGetMsgCommand = feature::RequestCommand<&CChatRequestProxy::doGetMsgReq>;

}  // namespace

// A request added to the module needs an alias above, a ChatNote and a row here. The last three
// pipes have no command, since the mediators listen to them through confirms().
const ModuleTable& CChatModuleFacade::table() {
    // Built on the first call and kept until the program ends, so the returned reference stays
    // valid.
    static const ModuleTable table{
        .id = ModuleId::Chat,
        .commands =
            {
                command<CChatStartUpCommand>(ModuleId::Chat),
                command<CChatShowModuleViewCommand>(PipeCode::P_SHOW_CHAT_VIEW),
                command<CChatGetFriendListCommand>(ChatNote::GetFriends),
                command<CChatGetApplyListCommand>(ChatNote::GetApplications),
                command<CChatDelFriendInfoCommand>(ChatNote::DeleteFriend),
                command<CChatAskLearnSkillCommand>(ChatNote::LearnSkill),
                command<CChatAcceptOrRefuseApplyCommand>(ChatNote::AnswerApplication),
                command<CChatSendChatMessageCommand>(ChatNote::SendLine),
                command<CChatInvitePlayerCMCommand>(ChatNote::Invite),
                command<CChatGetFriendInfoCommand>(ChatNote::GetPlayerCard),
                command<CChatGetMsgCommand>(ChatNote::GetWaitingLines),
            },
        .pipes = {PipeCode::P_SHOW_CHAT_VIEW, PipeCode::P_DEL_FRIEND_RES, PipeCode::P_ASK_LEARN_SKILL_RES,
                  PipeCode::P_ACCEPT_APPLY_RES},
    };
    return table;
}
