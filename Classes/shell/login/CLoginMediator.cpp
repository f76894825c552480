#include "shell/login/CLoginMediator.h"

#include "shell/login/CAddPlayerLayer.h"
#include "shell/login/CGameGuideLayer.h"
#include "shell/login/CLoginLayer.h"
#include "shell/login/CLoginModuleFacade.h"
#include "shell/login/CMainStartActionLayer.h"
#include "shell/login/CTalentSelectLayer.h"

CLoginMediator::CLoginMediator() : ScreenMediator(NAME) {
    opens<CGameGuideLayer>(LoginNote::ShowSplash);
    opens<CLoginLayer>(LoginNote::ShowLogin);
    opens<CLoginLayer>(PipeCode::P_SHOW_LOGIN);
    opens<CAddPlayerLayer>(LoginNote::CreateCharacter);
    opens<CTalentSelectLayer, NewPlayerForm>(LoginNote::ChooseTalent);
    opens<CMainStartActionLayer>(LoginNote::ShowGuidePages);
    tells(LoginNote::HasCharacters, &CLoginMediator::selectFirst);
    on(PipeCode::P_ADD_PLAYER_RES, feature::succeeded);  // only tells a refusal: the screen goes on by itself
}

// The game knows one character for each account.
void CLoginMediator::selectFirst(const std::vector<std::string>& characters) {
    if (!characters.empty()) sendNotification(LoginNote::SelectPlayer, &characters.front());
}
