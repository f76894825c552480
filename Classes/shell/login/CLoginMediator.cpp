#include "shell/login/CLoginMediator.h"

#include "core/modules/ResponsePipe.h"
#include "shell/home/CMainStartActionLayer.h"
#include "shell/login/CAddPlayerLayer.h"
#include "shell/login/CGameGuideLayer.h"
#include "shell/login/CLoginLayer.h"
#include "shell/login/CLoginModuleFacade.h"

std::vector<int> CLoginMediator::listNotificationInterests() const {
    return {LoginNote::ShowSplash,    LoginNote::ShowLogin,      LoginNote::CreateCharacter,
            LoginNote::HasCharacters, LoginNote::ShowGuidePages, PipeCode::P_ADD_PLAYER_RES,
            PipeCode::P_SHOW_LOGIN};
}

void CLoginMediator::handleNotification(const CoreMVC::Notification& notification) {
    using feature::ViewSlot;
    switch (notification.getName()) {
        case LoginNote::ShowSplash:
            show<CGameGuideLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case LoginNote::ShowLogin:
        case PipeCode::P_SHOW_LOGIN:
            show<CLoginLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case LoginNote::CreateCharacter:
            show<CAddPlayerLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case LoginNote::HasCharacters:
            // The game knows one character for each account: the first.
            if (const auto* ids = notification.body<const std::vector<std::string>>(); ids && !ids->empty())
                sendNotification(LoginNote::SelectPlayer, &ids->front());
            break;
        case LoginNote::ShowGuidePages:
            show<CMainStartActionLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case PipeCode::P_ADD_PLAYER_RES: {
            const auto* result = notification.body<const ServerResponseInfo>();
            if (const auto form = screen<CAddPlayerLayer>(); form && result) form->addPlayerRes(*result);
            break;
        }
    }
}
