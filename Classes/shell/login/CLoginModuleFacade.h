#pragma once

#include "core/modules/Module.h"

// The way into the game: the splash, the login, the creation of a character and its selection. Ends itself
// when the player is in the city.
struct CLoginModuleFacade : Module<CLoginModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace LoginNote {
enum {
    ShowSplash = 1000,
    ShowLogin = 1001,
    Login = 1002,            // AccountForm
    Register = 1003,         // AccountForm
    SelectPlayer = 1004,     // the player's id, a text
    AddPlayer = 1005,        // NewPlayerForm
    CreateCharacter = 1008,  // shows the screen for it
    HasCharacters = 1009,    // their ids, a vector of texts
    ShowGuidePages = 1010,
    Finished = 1011,
    ChooseTalent = 1012,  // NewPlayerForm without the talent
};
}
