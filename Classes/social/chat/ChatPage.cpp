/*
 * Gives the chat pages their common controls. The tabs send notifications, of which two first ask
 * the server for a list, while the invitation opens without a request. The arrows leave for
 * another module.
 */
#include "social/chat/ChatPage.h"

#include "core/feature/Handover.h"
#include "core/modules/ModuleId.h"
#include "core/ui/CChatPlayerInfoPanel.h"
#include "social/chat/CChatModuleFacade.h"
#include "social/mail/CMailModuleFacade.h"

bool ChatPage::open(const std::string& layout, const std::string& buttons) {
    if (!load(layout)) return false;
    onTap("btn_friend", [this] { notify(ChatNote::GetFriends); });
    onTap("btn_apply", [this] { notify(ChatNote::GetApplications); });
    onTap("btn_invite", [this] { notify(ChatNote::ShowInvitation); });

    // Only these three names vary with the prefix: "btn_" gives "btn_back". The tabs have the same
    // names in each layout.
    onTap(buttons + "back", [this] { removeFromParent(); });
    onTap(buttons + "left",
          [this] { feature::leaveFor(shared_from_this(), feature::StaysRunning, ModuleId::Social); });
    onTap(buttons + "right", [this] {
        feature::leaveFor(shared_from_this(), feature::StaysRunning, ModuleId::Mail, MailStart::Mailbox);
    });
    return true;
}

// The card lies on top of the page as its child, so it goes when the page goes.
void ChatPage::showFriendInfo(const proto::GetPlayerInfoResponseData& card) {
    if (const auto panel = engine::create<CChatPlayerInfoPanel>(card)) addChild(panel);
}
