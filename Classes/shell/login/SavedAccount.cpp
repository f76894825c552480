#include "shell/login/SavedAccount.h"

#include "engine/services/Credentials.h"
#include "engine/services/Settings.h"

namespace {

// Earlier versions kept the password in the settings, where everybody can read it.
void moveOldPassword() {
    engine::Settings& settings = engine::Settings::instance();
    const std::string old = settings.getString("password");
    if (old.empty()) return;
    engine::Credentials& credentials = engine::Credentials::instance();
    // One that is there already is newer.
    const std::string newer = credentials.get("password");
    if (!credentials.set("password", newer.empty() ? old : newer)) return;
    settings.erase("password");
    settings.flush();
}

}  // namespace

SavedAccount SavedAccount::load() {
    moveOldPassword();
    return {engine::Settings::instance().getString("account"),
            engine::Credentials::instance().get("password")};
}

void SavedAccount::save() const {
    const bool safe = engine::Credentials::instance().set("password", password);
    engine::Settings& settings = engine::Settings::instance();
    settings.set("account", name);
    // The old one stays until it is safe, unless it is wrong now.
    if (safe || settings.getString("password") != password) settings.erase("password");
    settings.flush();
}
