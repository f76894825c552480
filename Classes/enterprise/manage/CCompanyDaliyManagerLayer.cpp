#include "enterprise/manage/CCompanyDaliyManagerLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "enterprise/manage/CManageModuleFacade.h"
#include "enterprise/manage/CompanyPanels.h"

using feature::fillText;

namespace {

constexpr int TopLevel = 4;

}  // namespace

bool CCompanyDaliyManagerLayer::init() {
    if (!open("CompanyDaliyManagerUI.json")) return false;
    setShowData();
    showRecruiting(recruiting_);
    onTap("img_btn_1", [this] { onCickHiringButton(); });
    onTap("btn_2", [this] { showStaffPanel(); });
    onTap("btn_3", [this] { showNextLevel(); });
    onTap("btn_4", [this] { upgrade(); });
    onTap("btn_5", [this] { showPriceTable(); });
    onTap("btn_6", [this] { showPricePanel(); });
    feature::setUsable(find<engine::Widget>("btn_4"), today_.level() < TopLevel && today_.upgradeday() <= 0);
    feature::setUsable(find<engine::Widget>("btn_6"), today_.changepriceday() <= 0);
    return true;
}

void CCompanyDaliyManagerLayer::setShowData() {
    const long long vacancies = 0LL + level_.staffMax - today_.people() - today_.tomorrowpeople();
    fillText(this, "lab_staff_num", today_.people(), level_.staffMax);
    fillText(this, "lab_staff_tom", today_.tomorrowpeople());
    fillText(this, "lab_staff_can", vacancies);
    fillText(this, "lab_company_level", today_.level());
    fillText(this, "lab_staff_cap", level_.staffMax);
    fillText(this, "lab_consum_num", level_.visitMax);
    fillDays(*this, "lab_up_day", today_.upgradeday());
    fillText(this, "lab_price_now", today_.price());
    fillDays(*this, "lab_price_day", today_.changepriceday());
    fillText(this, "lab_price_max", level_.priceMax);
    fillText(this, "lab_price_min", level_.priceMin);
}

void CCompanyDaliyManagerLayer::showRecruiting(bool recruiting) {
    feature::setShown(find<engine::Widget>("lab_staff_ing"), recruiting);
    if (const auto button = find<engine::ImageView>("img_btn_1"))
        button->loadFrame(recruiting ? "btn_day_hriing_ss.png" : "btn_day_hriing_n.png");
}

void CCompanyDaliyManagerLayer::onCickHiringButton() {
    wanted_ = !recruiting_;
    showRecruiting(wanted_);
    notify(ManageNote::SetRecruiting, &wanted_);
    onceAnswered([this] { showRecruiting(recruiting_); });
}

void CCompanyDaliyManagerLayer::showHiringResult() {
    recruiting_ = wanted_;
    if (recruiting_) feature::showPrompt("CCOMPANY_JOB_PUBLICH_SUCCESS");
}

void CCompanyDaliyManagerLayer::showStaffPanel() {
    openPopup("CompanyDaliyUpPro1UI.json").onTap("btn_confrimRemove", [this] {
        constexpr StaffList ToDismiss = StaffList::Dismiss;
        notify(ManageNote::GetStaff, &ToDismiss);
    });
}

void CCompanyDaliyManagerLayer::showNextLevel() {
    if (today_.level() >= TopLevel) return;
    const int next = today_.level() + 1;
    const CompanyLevel level = CompanyLevel::read(next);
    openPopup("CompanyDaliyUpPro2UI.json")
        .fill("lab_title_level", next)
        .fill("lab_deco", level.decoration)
        .fill("lab_base", level.base)
        .fill("lab_price", level.priceMin, level.priceMax)
        .fill("lab_staff_cap", level.staffMax)
        .fill("lab_visit", level.visitMax);
}

// Nothing tells of the success: the company is upgraded overnight.
void CCompanyDaliyManagerLayer::upgrade() {
    notify(ManageNote::Upgrade);
    feature::setUsable(find<engine::Widget>("btn_4"), false);
}

void CCompanyDaliyManagerLayer::showPriceTable() {
    const auto panel = openPopup("CompanyDaliyUpPro3UI.json");
    const auto model = panel ? panel->find<engine::Label>("lab_price_max") : nullptr;
    if (!model) return;
    constexpr engine::Color Yellow{255, 255, 0};
    constexpr float Gap = 20;
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_COMPANY_JSON);
    for (int i = 0; i < table.getItemCount(); ++i) {
        const QVJson row = table.getSubDictionary(i + 1);
        if (!row) continue;
        const int lowest = row.getItemIntValue("consume_min", -1),
                  highest = row.getItemIntValue("consume_max", -1);
        const auto line = std::static_pointer_cast<engine::Label>(model->clone());
        line->fill(row.getItemIntValue("id", -1), lowest, highest);
        if (lowest == level_.priceMin && highest == level_.priceMax) line->color = Yellow;
        line->setPosition(model->position() - engine::Point{0, i * (model->size().height + Gap)});
        model->parent()->addChild(line);
    }
    model->removeFromParent();
}

void CCompanyDaliyManagerLayer::showPricePanel() {
    const auto panel = openPopup("CompanyChangePriceUI.json");
    const auto input = panel ? panel->find<engine::TextField>("input") : nullptr;
    const auto slider = panel ? panel->find<engine::Slider>("Slider_god") : nullptr;
    if (!input || !slider) return;
    panel.text("lab_max", level_.priceMax).text("lab_min", level_.priceMin);
    constexpr int Proposal = 2500;
    input->setText(std::to_string(Proposal));
    input->onEdit([this](engine::TextField& field, engine::TextField::Event event) {
        if (event == engine::TextField::Event::Changed &&
            StringUtil::getIntValue(field.text()) > level_.priceMax)
            field.setText(std::to_string(level_.priceMax));
    });
    slider->onPercentChanged([this, field = input.get()](engine::Slider& moved) {
        field->setText(std::to_string(priceAt(moved.percent(), level_)));
    });
    panel.onTap("confrim_change", [this, field = input.get()] { onCickConfirmChangeButton(*field); });
}

// Only those who could bear a bad week may try another price.
void CCompanyDaliyManagerLayer::onCickConfirmChangeButton(const engine::TextField& input) {
    constexpr int Reserve = 100000;
    feature::setUsable(find<engine::Widget>("btn_6"), false);
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || player->gold < Reserve) return feature::showPrompt("ERROR_1026");
    newPrice_ = StringUtil::getIntValue(input.text());
    notify(ManageNote::ChangePrice, &newPrice_);
}

void CCompanyDaliyManagerLayer::showChangePriceResult() {
    closePopup();
    fillText(this, "lab_price_now", newPrice_);
    feature::showPrompt("MESSAGE_CHANGE_PRICE_INFO", newPrice_);
}
