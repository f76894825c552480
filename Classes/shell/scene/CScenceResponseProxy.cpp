#include "shell/scene/CScenceResponseProxy.h"

#include "SystemMsg.pb.h"
#include "shell/scene/CSceneModuleFacade.h"
#include "shell/scene/CTopMenuLayer.h"

CScenceResponseProxy::CScenceResponseProxy() : ResponseProxy(NAME) {
    on(&CScenceResponseProxy::onGetSysInfoSM);
}

// The messages are for those who play, not for those who log in.
void CScenceResponseProxy::onGetSysInfoSM(const proto::SysMsgSMData& push) {
    if (!DataSource::getInstance().getPlayer()) return;
    const SystemNotice notice{push.title(), push.msg()};
    sendNotification(SceneNote::SystemMessage, &notice);
}
