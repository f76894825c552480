#include "shell/login/CLoginRequestProxy.h"

#include "Login.pb.h"
#include "core/data/Md5.h"
#include "core/data/StringUtil.h"
#include "core/feature/Requests.h"
#include "core/model/CUser.h"

void CLoginRequestProxy::doLoginReq(const AccountForm& form) {
    proto::LoginRequestData request;
    request.set_name(form.name);
    request.set_password(str2Md5(form.password));
    feature::sendMessage(request);
}

void CLoginRequestProxy::doRegisterReq(const AccountForm& form) {
    proto::RegisterRequestData request;
    request.set_name(form.name);
    request.set_password(str2Md5(form.password));
    request.set_referrals(form.code);
    feature::sendMessage(request);
}

void CLoginRequestProxy::doAddPlayReq(const NewPlayerForm& form) {
    const auto user = DataSource::getInstance().getUser();
    if (!user) return;
    proto::AddPlayerRequestData request;
    request.set_token(user->getToken());
    request.set_userid(user->id);
    request.set_name(form.name);
    request.set_avatar(form.avatar);
    request.set_talent(StringUtil::getIntValue(form.talent));
    request.set_gender(StringUtil::getIntValue(form.gender));
    feature::sendMessage(request);
}

void CLoginRequestProxy::doSelectPlayerReq(const std::string& playerId) {
    const auto user = DataSource::getInstance().getUser();
    if (!user) return;
    proto::SelectPlayerRequestData request;
    request.set_token(user->getToken());
    request.set_playerid(playerId);
    feature::sendMessage(request);
}
