/*
 * Loads the layout a subclass names and wires what exchange screens share: the back button, the
 * way home and the result panel.
 */
#include "money/casino/exchange/ExchangeScreen.h"

#include "core/feature/Handover.h"

bool ExchangeScreen::init(const std::string& layout) {
    if (!CasinoScreen::init() || !load(layout)) return false;
    // goBack() is virtual, so a subclass can put a step of its own before leaving.
    onTap("btn_back", [this] { goBack(); });
    bindHome(ModuleId::Recharge);
    bindPanel("panel_result");
    return true;
}

void ExchangeScreen::goBack() {
    feature::leaveFor(shared_from_this(), ModuleId::Recharge, wayBack_.module, wayBack_.startType);
}
