#include "shopping/club/CClubProductionPlanLayer.h"

#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/TipDiamondNotEnoughUtil.h"
#include "shopping/club/CClubModuleFacade.h"

using feature::languageText;
using feature::setText;

namespace {

enum Kind { Nursery, Safety };

struct PlanKind {
    const char *title, *timeLabel, *description;
    Effect effectOfA, effectOfB;  // while that plan runs
};
constexpr PlanKind Kinds[] = {
    {"PRODUCTION_PLAN_NERSERY_PLAN_TITLE", "label_time_1", "panel_description_1", {"25", "0"}, {"25", "1"}},
    {"PRODUCTION_PLAN_SAFE_PLAN_TITLE", "label_time_2", "panel_description_2", {"28", "2"}, {"28", "3"}}};

bool companyHas(const PlanKind& kind) {
    const auto player = DataSource::getInstance().getPlayer();
    return player && (player->hasBuff(kind.effectOfA) || player->hasBuff(kind.effectOfB));
}

std::string timeText(int letter) {
    return languageText(letter == 0 ? "CCLUB_PRODUCTION_TIME_A" : "CCLUB_PRODUCTION_TIME_B");
}

std::string effectText(int kind, int letter) {
    if (kind == Safety) return languageText("CCLUB_PRODUCTION_DES_2", timeText(letter));
    return languageText(letter == 0 ? "PRODUCTION_PLAN_NERSERY_PLAN_A_DEC"
                                    : "PRODUCTION_PLAN_NERSERY_PLAN_B_DEC");
}

DiamondNotEnoughFeatures costOf(int planType) {
    return static_cast<DiamondNotEnoughFeatures>(static_cast<int>(DiamondNotEnoughFeatures::ProductionPlan1) +
                                                 planType);
}

void showChoice(engine::Widget& button, bool chosen) {
    button.setTouchable(!chosen);
    button.bright = !chosen;
}

}  // namespace

bool CClubProductionPlanLayer::init() {
    constexpr auto Sound = feature::Sound::ButtonAtEnd;
    if (!ShopScreen::init(ModuleId::Club, "ClubProductionPlanUI.json", Sound)) return false;
    const auto chosen = [this](int) { showPlan(); };
    letters_.bind(*this, {"btn_plan_A", "btn_plan_B"}, 0, chosen, showChoice, Sound);
    kinds_.bind(*this, {"btn_nursery", "btn_safe"}, Nursery, chosen, showChoice, Sound);
    onTap(
        "btn_join", [this] { join(); }, Sound);
    showPlan();
    return true;
}

void CClubProductionPlanLayer::showFunds() {
    if (const auto player = DataSource::getInstance().getPlayer())
        setText(this, "Label_diam", languageText("CFINACIAL_BACK_MY_DIAMOND", player->diamond));
}

void CClubProductionPlanLayer::showPlan() {
    showFunds();
    const PlanKind& shown = Kinds[kinds_.lit()];
    setText(this, "plan_title", languageText(shown.title));
    setText(this, "lab_plan_price", TipDiamondNotEnoughUtil::priceOf(costOf(planType())));
    setText(this, shown.timeLabel, timeText(letters_.lit()));
    for (const PlanKind& kind : Kinds)
        feature::setShown(find<engine::Widget>(kind.description), &kind == &shown);
}

void CClubProductionPlanLayer::join() {
    const PlanKind& kind = Kinds[kinds_.lit()];
    const int type = planType();
    if (companyHas(kind))
        feature::showPrompt("CCLUB_PRODUCATION_PROMOPT_DES", languageText(kind.title));
    else if (TipDiamondNotEnoughUtil::hasEnoughDiamonds(costOf(type)))
        notify(ClubNote::JoinPlan, &type);
    else
        TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*this, costOf(type));
}

void CClubProductionPlanLayer::joined() {
    const int kind = kinds_.lit(), letter = letters_.lit();
    feature::showPrompt("PRODUCTION_PLAN_JOIN_SUCCED_CONTENT", languageText(Kinds[kind].title),
                        letter == 0 ? "A" : "B", effectText(kind, letter));
    showPlan();
}
