#include "social/mail/CMailModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "social/mail/CMailRequestProxy.h"
#include "social/mail/CMailResponseProxy.h"
#include "social/mail/MailMediators.h"

namespace {

class CMailStartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        getFacade().registerProxy(std::make_shared<CMailRequestProxy>());
        getFacade().registerProxy(std::make_shared<CMailResponseProxy>());
        getFacade().registerMediator(std::make_shared<CMailMainMediator>());
        getFacade().registerMediator(std::make_shared<CMessageCenterMediator>());
        if (notification.getType() == MailStart::Mailbox) sendNotification(MailNote::GetMails);
        if (notification.getType() == MailStart::MessageCentre) sendNotification(MailNote::ShowMessageCentre);
    }
};

using CMailGetMailListCommand = feature::RequestCommand<&CMailRequestProxy::doGetMailListReq>;
using CMailSetMailReadCommand = feature::RequestCommand<&CMailRequestProxy::doSetMailReadReq>;
using CMailDelMailCommand = feature::RequestCommand<&CMailRequestProxy::doDelMailReq>;
using CMailGetMailItemCommand = feature::RequestCommand<&CMailRequestProxy::doGetMailItemReq>;
using CMessageSendMsgCommand = feature::RequestCommand<&CMailRequestProxy::doSendMsgCMReq>;
using CGetPlayerInfoCommand = feature::RequestCommand<&CMailRequestProxy::doGetPlayerInfoReq>;
using CMailAddFriendCommand = feature::RequestCommand<&CMailRequestProxy::doAddFriendReq>;
using CMailADConsumeCommand = feature::RequestCommand<&CMailRequestProxy::doGetADConsumeInfoReq>;

}  // namespace

const ModuleTable& CMailModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Mail,
        .commands =
            {
                command<CMailStartUpCommand>(ModuleId::Mail),
                command<CMailGetMailListCommand>(MailNote::GetMails),
                command<CMailSetMailReadCommand>(MailNote::MarkRead),
                command<CMailDelMailCommand>(MailNote::Delete),
                command<CMailGetMailItemCommand>(MailNote::TakeItems),
                command<CMessageSendMsgCommand>(MailNote::SendLine),
                command<CGetPlayerInfoCommand>(MailNote::GetPlayerCard),
                command<CMailAddFriendCommand>(MailNote::AddFriend),
                command<CMailADConsumeCommand>(MailNote::TakeOffer),
            },
        .pipes = {PipeCode::P_DEL_MAIL_RES, PipeCode::P_GET_MAIL_ITEM_RES, PipeCode::P_ADD_FRIEND_RES},
    };
    return table;
}
