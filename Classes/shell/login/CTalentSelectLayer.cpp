#include "shell/login/CTalentSelectLayer.h"

#include "core/feature/Texts.h"
#include "engine/services/Settings.h"
#include "engine/services/SpriteFrames.h"
#include "shell/login/CLoginModuleFacade.h"
#include "shell/login/SavedAccount.h"

using engine::formatText;

namespace {

constexpr int TalentCount = 3;
constexpr int FirstTalent = 2;  // the one in the middle at first
constexpr int MarkerTag = 700;

// The home screen plays its introduction once for each new character.
void introduceCity() {
    engine::Settings::instance().set("isPlayedAnimation", false);
    engine::Settings::instance().flush();
}

}  // namespace

bool CTalentSelectLayer::init() {
    if (!Screen::init() || !load("TalentSelectUI.json")) return false;
    onTap("btn_affirm", [this] { startAction(); });
    showTalents();
    return true;
}

void CTalentSelectLayer::showTalents() {
    const auto cards =
        placeCarousel("talent_bg", {.distance = 180, .sideScale = 0.7f, .leavingZ = 2, .enteringZ = 1});
    if (!cards) return;
    const engine::SpriteFrames& frames = engine::SpriteFrames::instance();
    const float cardHeight = frames.sizeOf("talent_bg_1.png").height;
    const float markerWidth = frames.sizeOf("talent_not_selected_img.png").width;
    for (int talent = 1; talent <= TalentCount; talent++) {
        cards->add(formatText("talent_bg_%d.png", talent), talent, talent == FirstTalent ? 100 : talent + 1);
        const auto marker = std::make_shared<engine::Sprite>();
        marker->setPosition({(markerWidth + 50) * talent - markerWidth - 140, -cardHeight / 2});
        cards->addChild(marker, 0, MarkerTag + talent);
    }
    showChosen();
}

// The text and the markers of the card in the middle.
void CTalentSelectLayer::showChosen() {
    const int chosen = carousel()->chosen();
    feature::setText(this, "lab_prompt",
                     feature::languageText(formatText("REGISTER_TALENT_INFO_%d", chosen)));
    for (int talent = 1; talent <= TalentCount; talent++)
        if (const auto marker =
                std::dynamic_pointer_cast<engine::Sprite>(carousel()->childByTag(MarkerTag + talent)))
            marker->setFrame(talent == chosen ? "talent_selected_img.png" : "talent_not_selected_img.png");
}

void CTalentSelectLayer::startAction() {
    form_.talent = std::to_string(carousel() ? carousel()->chosen() : FirstTalent);
    introduceCity();
    notify(LoginNote::AddPlayer, &form_);
    onceAnswered([this] { logInAgain(); });
}

// The answer didn't lead to the city. The server may have made the character all the same, also by a try
// whose answer got lost: the login selects it. Without one the player begins anew, with another name.
void CTalentSelectLayer::logInAgain() {
    const SavedAccount account = SavedAccount::load();
    const AccountForm form{account.name, account.password, ""};
    notify(LoginNote::Login, &form);
}
