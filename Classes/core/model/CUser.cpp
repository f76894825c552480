#include "core/model/CUser.h"

#include "Common.pb.h"
#include "engine/base/Log.h"

CUser::CUser(const proto::User& message)
    : id(message.id()), name(message.name()), inviteCode(message.invitecode()) {}

CUser::~CUser() {
    engine::log("the user delete");  // without the name, which is some accounts' password as well
}

void CUser::setToken(const std::string& token) {
    if (!token.empty()) token_ = token;
}
