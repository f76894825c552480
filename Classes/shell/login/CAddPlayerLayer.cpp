#include "shell/login/CAddPlayerLayer.h"

#include <cstdlib>

#include "core/constants/Res.h"
#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/modules/ResponsePipe.h"
#include "engine/services/Settings.h"
#include "engine/services/SpriteFrames.h"
#include "shell/login/CLoginModuleFacade.h"

using engine::formatText;

namespace {

constexpr const char* NameInput = "nickname_input";
constexpr int HeadCount = 6;
constexpr int TalentCount = 3;
constexpr int FirstTalent = 2;  // the one in the middle at first
constexpr int MarkerTag = 700;
constexpr float SwipeDistance = 10;

// The home screen plays its introduction once for each new character.
void setIntroductionSeen(bool seen) {
    engine::Settings::instance().set("isPlayedAnimation", seen);
    engine::Settings::instance().flush();
}

// Empty when the list has none.
std::string drawFrom(const QVJson& names) {
    const int count = names.getItemCount();
    return count > 0 ? names.getStringValueInArray(static_cast<int>(lrand48() % count)) : "";
}

}  // namespace

bool CAddPlayerLayer::init() {
    if (!Screen::init() || !load("AddPlayerUI.json")) return false;
    onTap("btn_ok", [this] { onClickOkButton(); });
    onTap("btn_arrow_left", [this] { turnHeads(Carousel::Direction::Left); });
    onTap("btn_arrow_right", [this] { turnHeads(Carousel::Direction::Right); });
    onTap("btn_man", [this] { selectSex(Man); });
    onTap("btn_girl", [this] { selectSex(Woman); });
    onTap("btn_randomName", [this] { drawName(); });
    if (const auto arrow = find<engine::Button>("btn_arrow_left")) arrow->flipX = true;
    if (const auto heads = find<engine::Widget>("bg1"))
        heads->onTouch([this](engine::Widget&, engine::TouchEvent event) {
            if (event != engine::TouchEvent::Moved) swiping_ = event == engine::TouchEvent::Began;
        });
    if (const auto name = feature::addInput(this, "nickNameInput_label", NameInput, "empty_img.png"))
        name->color = {0, 0, 0};
    showHeads();
    return true;
}

bool CAddPlayerLayer::onTouchBegan(const engine::Touch& touch) {
    Screen::onTouchBegan(touch);
    return true;
}

void CAddPlayerLayer::onTouchEnded(const engine::Touch& touch) {
    const float distance = touch.position.x - touch.start.x;
    if (swiping_ && carousel_ && std::abs(distance) > SwipeDistance) {
        carousel_->turn(distance > 0 ? Carousel::Direction::Right : Carousel::Direction::Left);
        showTalent();
    }
    Screen::onTouchEnded(touch);
}

std::shared_ptr<Carousel> CAddPlayerLayer::placeCarousel(const char* area, Carousel::Look look) {
    const auto parent = find<engine::Widget>(area);
    if (!parent) return nullptr;
    auto carousel = engine::create<Carousel>(look);
    carousel->setPosition({parent->size().width / 2, parent->size().height / 2});
    parent->addChild(carousel);
    return carousel;
}

// --- the first page ---

void CAddPlayerLayer::selectSex(Sex sex) {
    if (sex == sex_) return;
    sex_ = sex;
    showHeads();
}

void CAddPlayerLayer::showHeads() {
    if (const auto man = find<engine::Button>("btn_man"))
        man->setImages(sex_ == Man ? "sex_boy_s_btn.png" : "sex_boy_btn.png");
    if (const auto woman = find<engine::Button>("btn_girl"))
        woman->setImages(sex_ == Woman ? "sex_girl_s_btn.png" : "sex_girl_btn.png");

    if (carousel_) carousel_->removeFromParent();
    carousel_ = placeCarousel("bg1", {.distance = 100, .sideScale = 0.6f, .leavingZ = 0, .enteringZ = 0});
    if (!carousel_) return;
    // The first head stands in the middle, the last one at its left.
    for (const int head : {HeadCount, 1, 2, 3, 4, 5})
        carousel_->add(formatText("reg_h%d_%d.png", int{sex_}, head), head, head == 1 ? 6 : 0);
}

void CAddPlayerLayer::turnHeads(Carousel::Direction direction) {
    if (carousel_ && !carousel_->isTurning()) carousel_->turn(direction);
}

void CAddPlayerLayer::drawName() {
    const QVJson names = QVJson::loadFile(Res::DATA_RANDOM_NAME_JSON, false);
    const std::string man = drawFrom(names.getSubDictionary("Malename"));
    const std::string surname = drawFrom(names.getSubDictionary("surname"));
    const std::string woman = drawFrom(names.getSubDictionary("girlsname"));
    const std::string& firstName = sex_ == Man ? man : woman;
    const auto input = find<engine::TextField>(NameInput);
    if (input && !surname.empty() && !firstName.empty()) input->setText(surname + firstName);
}

void CAddPlayerLayer::onClickOkButton() {
    const auto input = find<engine::TextField>(NameInput);
    if (!input || input->text().empty()) return;
    form_.name = input->text();
    form_.gender = std::to_string(sex_);
    form_.avatar = formatText("h%d_%d.png", int{sex_}, carousel_ ? carousel_->chosen() : 1);
    if (const auto page = find("AddPlayer")) page->removeFromParent();
    showTalentSelectUI();
}

// --- the second page ---

void CAddPlayerLayer::showTalentSelectUI() {
    load("TalentSelectUI.json");
    onTap("btn_affirm", [this] { startAction(); });
    form_.talent = std::to_string(FirstTalent);
    carousel_ =
        placeCarousel("talent_bg", {.distance = 180, .sideScale = 0.7f, .leavingZ = 2, .enteringZ = 1});
    if (!carousel_) return;

    const engine::SpriteFrames& frames = engine::SpriteFrames::instance();
    const float cardHeight = frames.sizeOf("talent_bg_1.png").height;
    const float markerWidth = frames.sizeOf("talent_not_selected_img.png").width;
    for (int talent = 1; talent <= TalentCount; talent++) {
        carousel_->add(formatText("talent_bg_%d.png", talent), talent,
                       talent == FirstTalent ? 100 : talent + 1);
        const auto marker = std::make_shared<engine::Sprite>();
        marker->setPosition({(markerWidth + 50) * talent - markerWidth - 140, -cardHeight / 2});
        carousel_->addChild(marker, 0, MarkerTag + talent);
    }
    swiping_ = true;
    showTalent();
}

// The text and the markers of the card in the middle.
void CAddPlayerLayer::showTalent() {
    const auto description = findOptional<engine::Label>("lab_prompt");
    if (!description || !carousel_) return;  // still on the first page
    const int chosen = carousel_->chosen();
    form_.talent = std::to_string(chosen);
    description->setText(feature::languageText(formatText("REGISTER_TALENT_INFO_%d", chosen)));
    for (int talent = 1; talent <= TalentCount; talent++)
        if (const auto marker =
                std::dynamic_pointer_cast<engine::Sprite>(carousel_->childByTag(MarkerTag + talent)))
            marker->setFrame(talent == chosen ? "talent_selected_img.png" : "talent_not_selected_img.png");
}

void CAddPlayerLayer::startAction() {
    setIntroductionSeen(false);
    notify(LoginNote::AddPlayer, &form_);
}

void CAddPlayerLayer::addPlayerRes(const ServerResponseInfo& result) {
    setIntroductionSeen(true);
    feature::showPrompt("ERROR_" + std::to_string(result.code));
    notify(LoginNote::CreateCharacter);
}
