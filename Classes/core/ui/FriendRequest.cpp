#include "core/ui/FriendRequest.h"

#include "core/feature/Views.h"
#include "core/modules/ResponsePipe.h"
#include "core/ui/LevelOpenUtil.h"
#include "engine/base/Format.h"

namespace feature {

bool mayAskForFriendship() {
    return !LevelOpenUtil::isShowLevelTip(ELevelOpen::AddFriend);
}

void showFriendAnswer(const CoreMVC::Notification& notification, const std::string& name) {
    if (const auto* result = notification.body<const ServerResponseInfo>()) {
        if (result->code == 0) feature::showPrompt("WORD_ADD_FRIEND_RES_SUCCEED_INFO", name);
        if (result->code == 1) showPrompt("WORK_ADD_FRIEND_RES_ERROR_TWO_INFO");
        if (result->code == 500) showPrompt("WORK_ADD_FRIEND_RES_ERROR_ONE_INFO");
    }
}

}  // namespace feature
