#include "enterprise/manage/CCompanyOperationDescisionLayer.h"

#include "core/feature/Handover.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/ResourceUtil.h"
#include "enterprise/manage/CManageModuleFacade.h"
#include "enterprise/manage/CompanyRules.h"

using feature::fillText;

namespace {

int logicOfPlayer() {
    const auto player = DataSource::getInstance().getPlayer();
    return player ? player->logic_attr : 0;
}

bool knowsEnough() {
    constexpr int LogicNeeded = 80;
    return logicOfPlayer() >= LogicNeeded;
}

std::string nameOf(int tactic) {
    return feature::languageText("OPERCTION_DESCRTTION_NAME_" + std::to_string(tactic));
}

}  // namespace

bool CCompanyOperationDescisionLayer::init() {
    if (!open("CompanyOperationDescisionUI.json")) return false;
    for (int tactic = Tactic::Posters; tactic <= Tactic::Last; ++tactic)
        onQuietTap("itme_bg_" + std::to_string(tactic), [this, tactic] { onCickSelectTactics(tactic); });
    if (Tactic::isValid(current_))
        if (const auto mark = find<engine::ImageView>("img_select_" + std::to_string(current_)))
            mark->loadFrame("cm_description_ok.png");
    fillText(this, "lab_nowLogic", logicOfPlayer());
    return true;
}

void CCompanyOperationDescisionLayer::onCickSelectTactics(int tactic) {
    selected_ = tactic;
    if (tactic == Tactic::Posters)
        notify(ManageNote::GetPosterOffer);
    else
        notify(ManageNote::GetStrategy, &selected_);
}

feature::Dialog CCompanyOperationDescisionLayer::openTactic(std::string_view confirmButton,
                                                            std::function<void()> confirm) {
    if (panel_) panel_->removeFromParent();
    panel_ = openPage(engine::formatText("CompanyOperationSub%dUI.json", selected_),
                      [this] { onCickSubBackButton(); });
    if (!panel_) return panel_;
    const auto button = panel_->find<engine::Widget>(confirmButton);
    feature::onTap(button, std::move(confirm));
    feature::setUsable(button, current_ != selected_);
    confirmButton_ = button;
    return panel_;
}

// The screen below still shows the tactic that it was opened with.
void CCompanyOperationDescisionLayer::onCickSubBackButton() {
    if (changed_) return notify(ManageNote::ShowDecisions, &current_);
    panel_->removeFromParent();
}

void CCompanyOperationDescisionLayer::showAdPanel(
    const proto::TacticsGetAdvertisementCountResponseData& offer) {
    posters_ = offer;
    openTactic("btn_confrimPosterAD", [this] { onCickConfirmOutADButton(); })
        .fill("lab_ad_price", offer.price1())
        .fill("lab_late_wei", offer.area());
    if (offer.area() < 1) feature::setUsable(confirmButton_.lock(), false);
}

void CCompanyOperationDescisionLayer::showOtherPanel(const proto::TacticsInfoResponseData& strategy) {
    const auto panel = openTactic("btn_comfrim_select", [this] { decide(); });
    const int effects[] = {strategy.awareness(),   strategy.logic(),   strategy.health(),
                           strategy.personality(), strategy.glamour(), strategy.communicate()};
    int number = 0;
    for (const int effect : effects) panel.text("attr_value_" + std::to_string(++number), effect);
}

void CCompanyOperationDescisionLayer::onCickConfirmOutADButton() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || player->gold < posters_.price1())
        feature::showPrompt("COMPANY_ERROR_MONEY_NOT_ENOUGH");
    else if (!knowsEnough())
        offerLogic();
    else
        decide();
}

void CCompanyOperationDescisionLayer::decide() {
    if (!Tactic::isValid(current_)) return adopt();
    openPopup("CompanyUpPro1UI.json").fill("lab_description", nameOf(current_)).onTap("btn_confrim", [this] {
        closePopup();
        adopt();
    });
}

void CCompanyOperationDescisionLayer::adopt() {
    if (!knowsEnough())
        offerLogic();
    else if (selected_ == Tactic::Posters)
        notify(ManageNote::BuyPosters);
    else
        notify(ManageNote::AdoptStrategy, &selected_);
}

void CCompanyOperationDescisionLayer::offerLogic() {
    openPopup("CompanyUpPro2UI.json").onTap("btn_confrim", [this] {
        feature::leaveForBusinessDistrict(shared_from_this(), ModuleId::Manage, feature::Refill::Logic);
    });
}

void CCompanyOperationDescisionLayer::tacticChanged() {
    current_ = selected_;
    changed_ = true;
    feature::setUsable(confirmButton_.lock(), false);
}

void CCompanyOperationDescisionLayer::showSelectResult() {
    tacticChanged();
    openPopup("CompanyUpPro3UI.json").fill("lab_description", nameOf(current_)).show("lab_credit_add", false);
}

// Afterwards there is a new offer.
void CCompanyOperationDescisionLayer::showPosterADResult() {
    tacticChanged();
    const auto player = DataSource::getInstance().getPlayer();
    openPopup("CompanyUpPro4UI.json", [this] {
        notify(ManageNote::GetPosterOffer);
    }).fill("lab_description", ResourceUtil::getCityAreaName(player ? player->area : 0), posters_.all());
}
