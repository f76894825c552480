#include "shell/login/CAddPlayerLayer.h"

#include <cstdlib>

#include "core/constants/Res.h"
#include "core/data/QVJson.h"
#include "shell/login/CLoginModuleFacade.h"
#include "shell/login/CLoginRequestProxy.h"

using engine::formatText;

namespace {

constexpr const char* NameInput = "nickname_input";
constexpr const char* HeadArea = "bg1";
constexpr int HeadCount = 6;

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
    if (const auto name = feature::addInput(this, "nickNameInput_label", NameInput, "empty_img.png"))
        name->color = {0, 0, 0};
    showHeads();
    return true;
}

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

    const auto heads =
        placeCarousel(HeadArea, {.distance = 100, .sideScale = 0.6f, .leavingZ = 0, .enteringZ = 0});
    if (!heads) return;
    // The first head stands in the middle, the last one at its left.
    for (const int head : {HeadCount, 1, 2, 3, 4, 5})
        heads->add(formatText("reg_h%d_%d.png", int{sex_}, head), head, head == 1 ? 6 : 0);
}

void CAddPlayerLayer::turnHeads(Carousel::Direction direction) {
    if (carousel() && !carousel()->isTurning()) carousel()->turn(direction);
}

bool CAddPlayerLayer::takesSwipe(engine::Point start) const {
    const auto heads = find<engine::Widget>(HeadArea);
    return heads && heads->covers(start);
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
    const NewPlayerForm form{
        .gender = std::to_string(sex_),
        .name = input->text(),
        .talent = {},
        .avatar = formatText("h%d_%d.png", int{sex_}, carousel() ? carousel()->chosen() : 1)};
    notify(LoginNote::ChooseTalent, &form);
}
