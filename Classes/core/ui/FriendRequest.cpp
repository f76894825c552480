#include "core/ui/FriendRequest.h"

#include "core/feature/ScreenMediator.h"
#include "core/modules/ResponsePipe.h"
#include "core/ui/LevelOpenUtil.h"

namespace feature {

bool mayAskForFriendship() {
    return !LevelOpenUtil::isShowLevelTip(ELevelOpen::AddFriend);
}

void showFriendAnswer(const CoreMVC::Notification& notification, const std::string& name) {
    const auto* result = notification.body<const ServerResponseInfo>();
    if (!result) return;
    if (result->code == 1)
        showPrompt("WORK_ADD_FRIEND_RES_ERROR_TWO_INFO");
    else if (result->code == 500)
        showPrompt("WORK_ADD_FRIEND_RES_ERROR_ONE_INFO");
    else if (succeeded(notification))
        showPrompt("WORD_ADD_FRIEND_RES_SUCCEED_INFO", name);
}

}  // namespace feature
