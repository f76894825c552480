/*
 * Runs the feedback page: it collects four input fields, checks the contact details and passes the
 * form on as a notification. The fields keep their text until resAppealInfo empties them. Other
 * buttons lead to the settings page or close the whole module.
 */
#include "shell/setting/CAppealLayer.h"

#include "core/feature/Views.h"
#include "core/modules/PipeManager.h"
#include "shell/setting/CSettingModuleFacade.h"
#include "shell/setting/CSettingRequestProxy.h"
#include "shell/setting/ContactRules.h"

namespace {
constexpr const char* Title = "appeal_title_inputbox";
constexpr const char* Message = "appeal_info_inputbox";
constexpr const char* Phone = "appeal_phone_inputbox";
constexpr const char* Email = "appeal_email_inputbox";
}  // namespace

bool CAppealLayer::init() {
    if (!Screen::init() || !load("AppealUI.json")) return false;
    onTap("btn_confirm", [this] { send(); });
    onTap("btn_right", [this] { notify(SettingNote::ShowSettings); });
    onTap("btn_left", [] {});  // this page's own tab
    onTap("btn_back", [this] {
        removeFromParent();
        PipeManager::getInstance().removeModule(ModuleId::Setting);
    });
    return true;
}

// A field that the layout lacks reads as empty text.
std::string CAppealLayer::typed(const char* name) const {
    const auto input = field(name);
    return input ? input->text() : "";
}

// Without content nothing happens, not even a prompt. The email must fit, so an empty one is
// refused, while the phone number may be left out. The form is a local passed by address, so
// whoever receives it must use or copy it during notify.
void CAppealLayer::send() {
    const FeedbackForm form{typed(Title), typed(Message), typed(Phone), typed(Email)};
    if (form.content.empty()) return;

    const bool emailFits = looksLikeEmail(form.email);
    const bool phoneFits = form.phone.empty() || looksLikePhone(form.phone);
    if (emailFits && phoneFits) {
        notify(SettingNote::SendFeedback, &form);
        return;
    }
    // With an empty email and the phone number 123 neither fits, which gives the last text.
    const char* complaint = emailFits   ? "APPEAL_WRONG_PHONENUMBER_TIP"
                            : phoneFits ? "APPEAL_WRONG_EMAIL_TIP"
                                        : "APPEAL_WRONG_PHONENUMBER_AND_EMAIL_TIP";
    feature::showPrompt(complaint);
}

void CAppealLayer::resAppealInfo() {
    for (const char* name : {Title, Message, Phone, Email})
        if (auto input = field(name)) input->setText("");
    feature::showPrompt("SETTING_APPEAL_TIP_INFO");
}
