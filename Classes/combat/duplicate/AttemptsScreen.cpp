/*
 * Runs the sale of extra attempts: offerAttempt() shows the price, buy() sends the request, and
 * addRevengeCount() alone changes the counts.
 */
#include "combat/duplicate/AttemptsScreen.h"

#include "core/data/Clamped.h"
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
    openPopup("DuplicatePromptUI5.json")
        .show(kind_.offerTitle, true)
        .show(text, true)
        .fill(text, price())
        .onTap("confirmButton", [this] { buy(); });
}

// The offer's price is good for one attempt only, so the offer goes with it.
void AttemptsScreen::buy() {
    // The price is read afresh at the tap, and with too few diamonds the offer is not closed here.
    if (!TipDiamondNotEnoughUtil::hasEnoughDiamonds(kind_.feature, price())) {
        TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*this, kind_.feature);
        return;
    }
    closePopup();
    notify(kind_.buyNote);
}

void AttemptsScreen::addRevengeCount() {
    // Reported before bought_ rises, since price() may depend on that count.
    AnalyticsSdk::buy(kind_.analyticsName, 1, price());
    ++bought_;
    showLeft(clamped(std::int64_t{left_} + 1));
}
