/*
 * Builds the tip dialog from an Offer, fits its button and adds it to the screen; if the layout
 * can't be made, nothing is shown and accept is dropped.
 */
#include "residence/shared/Offer.h"

#include "core/ui/TipUI.h"

void showOffer(engine::Node& screen, const Offer& offer, std::function<void()> accept) {
    const auto dialog = TipUI::createWithJson("Tip2UI.json");
    if (!dialog) return;
    dialog->setTitle(offer.title);
    dialog->setBody(offer.body);
    dialog->setButton1Text(offer.button);
    if (const auto button = dialog->getButton1()) {
        constexpr float Height = 60;
        button->setSize({offer.buttonWidth, Height});
        // The name has a position of its own and is centred anew: for a width of 200 it goes to
        // (100, 30).
        if (const auto name = button->findOptional("btn_1_name"))
            name->setPosition({offer.buttonWidth / 2, Height / 2});
    }
    dialog->onConfirm(std::move(accept));
    screen.addChild(dialog);
}
