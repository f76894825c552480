#include "social/social/CAddSocialCountPanel.h"

#include "core/constants/Constants.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "core/ui/TipDiamondNotEnoughUtil.h"
#include "social/social/SocialMediators.h"

namespace {

constexpr auto Feature = DiamondNotEnoughFeatures::SocialActions;

}  // namespace

CAddSocialCountPanel::Offer CAddSocialCountPanel::nextOffer(int boughtToday) {
    const QVJson row = ConfigManager::getInstance()
                           .getConfig(Res::DATA_CONSUME_JSON)
                           .getSubDictionary(Constants::SocialTimesIdx);
    if (boughtToday < 0 || boughtToday >= row.getItemIntValue("max_count")) return {};
    return {false, (boughtToday + 1) * row.getItemIntValue("need_diamond"), row.getItemIntValue("add_value")};
}

void CAddSocialCountPanel::offer(engine::Node& screen, const std::weak_ptr<feature::ScreenMediator>& mediator,
                                 int boughtToday) {
    const Offer offer = nextOffer(boughtToday);
    constexpr int AboveTheScreen = 10;
    if (!offer.soldOut && !TipDiamondNotEnoughUtil::hasEnoughDiamonds(Feature, offer.price))
        TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(screen, Feature);
    else if (const auto panel = engine::create<CAddSocialCountPanel>(mediator, offer))
        screen.addChild(panel, AboveTheScreen, AboveTheScreen);
}

bool CAddSocialCountPanel::init() {
    if (!Screen::init()) return false;
    const auto dialog = openPrompt("Tip3UI.json");
    dialog.text("title_label", feature::languageText("SOCIAL_ADD_COUNT_TITLE"))
        .text("tip_info", offer_.soldOut
                              ? feature::languageText("SOCIAL_ADD_MAX_TIMES_INFO")
                              : feature::languageText("SOCIAL_ADD_TIMES_DAY", offer_.price, offer_.added))
        .show("btn_confirm", !offer_.soldOut)
        .onTap("btn_confirm", [this] { buy(); });
    feature::onTap(dialog, [this] { removeFromParent(); });
    return dialog.get() != nullptr;
}

void CAddSocialCountPanel::buy() {
    // The diamonds may have been spent since the offer was made.
    if (!TipDiamondNotEnoughUtil::hasEnoughDiamonds(Feature, offer_.price)) {
        const auto screen = parent();
        removeFromParent();
        TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*screen, Feature);
        return;
    }
    if (const auto seller = mediator<SocialCountMediator>()) seller->buySocialCount(offer_.price);
    removeFromParent();
}
