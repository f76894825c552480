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
    const bool safe = !credentials.get("password").empty() || credentials.set("password", old);
    if (!safe) return;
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
    engine::Credentials::instance().set("password", password);
    engine::Settings& settings = engine::Settings::instance();
    settings.set("account", name);
    settings.erase("password");
    settings.flush();
}
