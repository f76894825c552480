#include "shell/login/CLoginLayer.h"

#include "core/constants/NetCode.h"
#include "core/platform/VXSdk.h"
#include "engine/base/Log.h"
#include "engine/sdk/CVXGameSdk.h"
#include "engine/services/NotificationCenter.h"
#include "engine/services/Settings.h"
#include "shell/login/CLoginModuleFacade.h"
#include "shell/login/CLoginRequestProxy.h"
#include "shell/login/SavedAccount.h"

namespace {

constexpr const char* Version = "1.0.2.140929";
constexpr const char* InputBackground = "common_input_edeit_bg.png";

// The names of the inputs that lie on the panels' placeholders.
constexpr const char* Name = "name_input";
constexpr const char* Password = "password_input";
constexpr const char* Confirmation = "confirm_input";
constexpr const char* Code = "code_input";

}  // namespace

bool CLoginLayer::init() {
    // A player who has a character doesn't arrive in the city for the first time.
    engine::Settings::instance().set("isPlayedAnimation", true);
    engine::Settings::instance().flush();
    if (!Screen::init() || !load("LoginUI.json")) return false;
    onTap("btn_enter", [] {
        vxgamesdk::CVXGameSdk::login(false, "", &VXSdkCallback::login_callback,
                                     &VXSdkCallback::gameUserLogin_callback);
    });
    onTap("btn_account", [this] { showAccountUI(); });
    feature::setText(this, "lblVersion", Version);
    return true;
}

void CLoginLayer::onEnter() {
    Screen::onEnter();
    onEvent(NetCode::G_VALID_ACCOUNT_OK, [this] { onLoginReq(); });
}

void CLoginLayer::onExit() {
    engine::NotificationCenter::instance().remove(this, NetCode::G_VALID_ACCOUNT_OK);
    Screen::onExit();
}

void CLoginLayer::onLoginReq() {
    if (const SavedAccount account = SavedAccount::load(); account.isComplete()) logIn(account);
}

void CLoginLayer::logIn(const SavedAccount& account) {
    const AccountForm form{account.name, account.password, ""};
    notify(LoginNote::Login, &form);
}

void CLoginLayer::showAccountUI() {
    const auto panel = openPopup("AccountUI.json");
    if (!panel) return;
    panel.onTap("btn_login", [this] { onClickLoginButton(); }).onTap("btn_register", [this] {
        showRegisterUI();
    });

    const SavedAccount saved = SavedAccount::load();
    if (const auto name = feature::addInput(panel.get(), "input_label_1", Name, InputBackground))
        name->setText(saved.name);
    if (const auto password = feature::addInput(panel.get(), "password_label", Password, InputBackground)) {
        password->password = true;
        password->setText(saved.password);
    }
}

void CLoginLayer::onClickLoginButton() {
    const SavedAccount account{typed(Name), typed(Password)};
    if (!account.isComplete()) return;
    account.save();
    logIn(account);
}

void CLoginLayer::showRegisterUI() {
    const auto panel = openPopup("RegisterUI.json");
    if (!panel) return;
    panel.onTap("btn_submit", [this] { onClickSubmitButton(); });
    if (const auto agreement = panel->find<engine::CheckBox>("agreement_radio")) agreement->selected = true;

    const auto background = panel->find<engine::Widget>("bg");
    if (!background) return;
    feature::addInput(background.get(), "name_input_label", Name, InputBackground);
    for (const auto& [placeholder, name] :
         {std::pair{"password_label", Password}, std::pair{"confirm_label", Confirmation}})
        if (const auto input = feature::addInput(background.get(), placeholder, name, InputBackground))
            input->password = true;
    feature::setShown(feature::addInput(background.get(), "code_label", Code, InputBackground), false);
}

void CLoginLayer::onClickSubmitButton() {
    const auto agreement = find<engine::CheckBox>("agreement_radio");
    if (!agreement || !agreement->selected) {
        engine::log("-----------------");
        return;
    }
    const SavedAccount account{typed(Name), typed(Password)};
    if (!account.isComplete() || typed(Confirmation) != account.password) return;
    account.save();
    const AccountForm form{account.name, account.password, typed(Code)};
    notify(LoginNote::Register, &form);
}

std::string CLoginLayer::typed(const char* name) const {
    const auto input = find<engine::TextField>(name);
    return input ? input->text() : "";
}
