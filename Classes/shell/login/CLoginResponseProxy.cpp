#include "shell/login/CLoginResponseProxy.h"

#include "Login.pb.h"
#include "core/data/QVJson.h"
#include "core/model/CPlayer.h"
#include "core/model/CUser.h"
#include "engine/base/Log.h"
#include "engine/sdk/CVXGameSdk.h"
#include "shell/login/CLoginModuleFacade.h"

namespace {

template <class Reply>
void keepAccount(const Reply& reply) {
    auto user = std::make_shared<CUser>(reply.user());
    user->setToken(reply.token());
    DataSource::getInstance().setUser(std::move(user));
}

// The channel shows its own pages about the character.
void tellChannel(const CPlayer& player) {
    QVJson role;
    role.insertItem("roleId", player.id);
    role.insertItem("roleName", player.name);
    role.insertItem("roleLevel", player.level);
    role.insertItem("zoneId", 0);
    role.insertItem("zoneName", "Dawnmere");
    vxgamesdk::CVXGameSdk::submitExtendData("loginGameRole", role.getDescription());
}

}  // namespace

CLoginResponseProxy::CLoginResponseProxy() : ResponseProxy(NAME) {
    on(&CLoginResponseProxy::onRegisterRes);
    on(&CLoginResponseProxy::onLoginRes);
    on(&CLoginResponseProxy::onSelectPlayerRes);
}

void CLoginResponseProxy::onRegisterRes(const proto::RegisterResponseData& reply) {
    keepAccount(reply);
    sendNotification(LoginNote::CreateCharacter);
}

void CLoginResponseProxy::onLoginRes(const proto::LoginResponseData& reply) {
    keepAccount(reply);
    if (reply.players().empty()) {
        engine::log("未创建角色……");
        sendNotification(LoginNote::CreateCharacter);
        return;
    }
    std::vector<std::string> ids;
    for (const auto& player : reply.players()) ids.push_back(player.value());
    sendNotification(LoginNote::HasCharacters, &ids);
}

void CLoginResponseProxy::onSelectPlayerRes(const proto::SelectPlayerResponseData& reply) {
    const auto player = std::make_shared<CPlayer>(reply.player());
    player->udpAddress = reply.address();
    player->udpPort = reply.port();
    DataSource::getInstance().selectPlayer(player);
    sendNotification(LoginNote::Finished);  // ends this proxy
    tellChannel(*player);
}
