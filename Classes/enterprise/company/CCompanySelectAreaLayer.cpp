#include "enterprise/company/CCompanySelectAreaLayer.h"

#include "Company.pb.h"
#include "core/data/StringUtil.h"
#include "core/feature/Handover.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "enterprise/company/CCompanyModuleFacade.h"
#include "enterprise/company/FoundingRules.h"

using feature::languageText;
using feature::setText;

namespace {

constexpr int Areas = 4, CompanyTypes = 6;
constexpr const char* NameInput = "name_input";
constexpr const char* PriceInput = "price_input";

std::string nameOfArea(int area) {
    return languageText("AREA_" + std::to_string(area));
}

std::shared_ptr<engine::TextField> addShortInput(const engine::Node& screen, const char* placeholder,
                                                 const char* name) {
    const auto input = feature::addInput(&screen, placeholder, name);
    if (input) input->maxLength = 7;
    return input;
}

}  // namespace

bool CCompanySelectAreaLayer::init() {
    return Screen::init() && initArea();
}

bool CCompanySelectAreaLayer::showStep(const std::string& layout) {
    removeAllChildren();
    return load(layout) != nullptr;
}

bool CCompanySelectAreaLayer::initArea() {
    if (!showStep("SelectAreaUI.json")) return false;
    bindHome(ModuleId::Company);
    onTap("btn_back", [this] { notify(CompanyNote::ShowEntrance); });
    for (int area = 1; area <= Areas; ++area)
        onTap("img_" + std::to_string(area), [this, area] {
            area_ = area;
            notify(CompanyNote::GetArea, &area);
        });
    onTap(
        "panel_mask", [this] { closeAreaInfo(); }, feature::Sound::Prompt);
    onTap("btn_confirm", [this] {
        if (area_ != 0) initCompanyType();
    });
    closeAreaInfo();
    return true;
}

void CCompanySelectAreaLayer::closeAreaInfo() {
    area_ = 0;
    feature::setShown(find<engine::Widget>("panel_mask"), false);
}

// The player's home asks for districts too, and its answers come here as well.
void CCompanySelectAreaLayer::showAreaInfo(const proto::GetAreaInfoResponseData& details) {
    const auto panel = findOptional<engine::Widget>("panel_mask");
    if (!panel || area_ == 0) return;
    details_ = details;
    setText(panel.get(), "label_area_title", nameOfArea(area_));
    setText(panel.get(), "label_area_desc", languageText("AREA_DESC_" + std::to_string(area_)));
    setText(panel.get(), "label_people_value", details.persons());
    setText(panel.get(), "label_company_value", details.enterprises());
    if (const auto picture = panel->find<engine::ImageView>("img_area"))
        picture->loadFrame(pictureOfArea(area_));
    feature::setShown(panel, true);
}

void CCompanySelectAreaLayer::initCompanyType() {
    if (!showStep("SelectCompanyTypeUI.json")) return;
    bindHome(ModuleId::Company);
    type_ = 1;
    onTap("btn_back", [this] { initArea(); });
    onQuietTap("btn_next", [this] { initCreateCompany(); });
    for (int type = 1; type <= CompanyTypes; ++type) {
        const std::string number = std::to_string(type);
        onTap("type_" + number, [this, type] { onClickCompanyTypeButton(type); });
        setText(this, "label_company_" + number, languageText("COMPANY_TYPE_" + number));
        setText(this, "lab_city_" + number, nameOfArea(area_));
        feature::fillText(this, "label_area_" + number, talentFor(type, details_));
    }
}

void CCompanySelectAreaLayer::onClickCompanyTypeButton(int type) {
    const auto showFrame = [this](int of, const char* frame) {
        const auto panel = find("type_" + std::to_string(of));
        if (auto* border = panel ? dynamic_cast<engine::ImageView*>(panel->parent()) : nullptr)
            border->loadFrame(frame);
    };
    showFrame(type_, "select_company_type_n.png");
    showFrame(type, "select_company_type_s.png");
    type_ = type;
}

void CCompanySelectAreaLayer::initCreateCompany() {
    if (!showStep("CreateCompanyUI.json")) return;
    bindHome(ModuleId::Company);
    onTap("btn_back", [this] { initCompanyType(); });
    onTap("btn_ok", [this] { onClickOkButton(); });
    feature::fillText(this, "label_tmp", languageText("ATTRIBUTE_" + std::to_string(type_)));

    if (const auto name = addShortInput(*this, "input_name", NameInput))
        name->onEdit([this](engine::TextField& input, engine::TextField::Event event) {
            const auto mark = find<engine::ImageView>("ok_img");
            if (event == engine::TextField::Event::Ended && mark)
                mark->loadFrame(input.text().empty() ? "input_no.png" : "input_ok.png");
        });
    const auto price = addShortInput(*this, "input_price", PriceInput);
    const auto slider = find<engine::Slider>("slider_price");
    if (!price || !slider) return;
    price->setText(std::to_string(LowestPrice));
    slider->onPercentChanged([price = std::weak_ptr(price)](engine::Slider& moved) {
        if (const auto input = price.lock()) input->setText(std::to_string(priceOfPercent(moved.percent())));
    });
}

void CCompanySelectAreaLayer::onClickOkButton() {
    const auto name = find<engine::TextField>(NameInput), price = find<engine::TextField>(PriceInput);
    if (!name || !price) return;
    const FoundingOrder order{area_, type_, name->text(), StringUtil::getIntValue(price->text())};
    if (order.name.empty() || order.price < LowestPrice || order.price > HighestPrice) return;
    name_ = order.name;
    notify(CompanyNote::Found, &order);
}

void CCompanySelectAreaLayer::showCreateResult(const proto::SetupCompanyResponseData& company) {
    if (!showStep("CreateCompanyResultUI.json")) return;
    onTap("btn_enter", [this] {
        constexpr int JustFounded = 1025;
        feature::leaveFor(shared_from_this(), ModuleId::Company, ModuleId::Manage, JustFounded);
    });
    feature::fillText(this, "label_success", nameOfArea(area_), name_);
    feature::fillText(this, "label_npc", company.npc().name());
    feature::fillText(this, "label_tip", company.npc().name());
    const auto player = DataSource::getInstance().getPlayer();
    const auto assistant = find<engine::ImageView>("img_npc");
    if (player && player->gender == 1 && assistant) assistant->loadFrame("boy_company.png");

    feature::setShown(find<engine::Widget>("label_success"), true);
    feature::setShown(find<engine::Widget>("panel_npc"), false);
    once("assistant", 5, [this] { showAssistant(); });
}

void CCompanySelectAreaLayer::showAssistant() {
    feature::setShown(find<engine::Widget>("label_success"), false);
    feature::setShown(find<engine::Widget>("panel_npc"), true);
    setText(this, "label_title", languageText("COMPANY_ASSISTANT"));
}
