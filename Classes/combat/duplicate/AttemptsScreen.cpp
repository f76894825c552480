#include "combat/duplicate/AttemptsScreen.h"

#include "core/feature/Texts.h"
#include "engine/sdk/AnalyticsSdk.h"

void AttemptsScreen::showLeft(int left) {
    left_ = left;
    feature::setText(this, kind_.leftLabel, feature::languageText(kind_.leftText, left_));
}

void AttemptsScreen::offerAttempt(std::string_view text) {
    closePopup();
    if (bought_ >= kind_.mostBought) {
        feature::showPrompt(kind_.soldOutText);
        return;
    }
    const auto offer = openPopup("DuplicatePromptUI5.json");
    if (!offer) return;
    for (const std::string_view label : {std::string_view(kind_.offerTitle), text})
        if (const auto shown = offer->find<engine::Label>(label)) shown->visible = true;
    feature::fillText(offer.get(), text, price());
    feature::onTap(offer->find<engine::Button>("confirmButton"), [this](engine::Widget&) { buy(); });
}

// The offer's price is good for one attempt only, so the offer goes with it.
void AttemptsScreen::buy() {
    if (!TipDiamondNotEnoughUtil::hasEnoughDiamonds(kind_.feature, price())) {
        TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*this, kind_.feature);
        return;
    }
    closePopup();
    notify(kind_.buyNote);
}

void AttemptsScreen::addRevengeCount() {
    AnalyticsSdk::buy(kind_.analyticsName, 1, price());
    ++bought_;
    showLeft(left_ + 1);
}
