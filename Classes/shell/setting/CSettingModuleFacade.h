#pragma once

#include "core/modules/Module.h"
#include "core/modules/StartTypes.h"

// The player's settings and the feedback to the game's makers: two pages that lead to each other.
struct CSettingModuleFacade : Module<CSettingModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace SettingNote {
enum {
    ShowSettings = SettingStart::Settings,
    ShowFeedback = SettingStart::Feedback,
    SendFeedback = 1002,
};
}
