#include "social/chat/ChatPage.h"

#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/ui/CChatPlayerInfoPanel.h"
#include "social/chat/CChatModuleFacade.h"

bool ChatPage::open(const std::string& layout, const std::string& buttons) {
    if (!load(layout)) return false;
    onTap("btn_friend", [this] { notify(ChatNote::GetFriends); });
    onTap("btn_apply", [this] { notify(ChatNote::GetApplications); });
    onTap("btn_invite", [this] { notify(ChatNote::ShowInvitation); });

    constexpr int MailList = 1009;
    onTap(buttons + "back", [this] { removeFromParent(); });
    onTap(buttons + "left", [this] { leaveFor(ModuleId::Social, 0); });
    onTap(buttons + "right", [this] { leaveFor(ModuleId::Mail, MailList); });
    return true;
}

void ChatPage::leaveFor(int module, int type) {
    removeFromParent();
    PipeManager::getInstance().startUpModule(module, type);
}

void ChatPage::showFriendInfo(const proto::GetPlayerInfoResponseData& card) {
    if (const auto panel = engine::create<CChatPlayerInfoPanel>(card)) addChild(panel);
}
