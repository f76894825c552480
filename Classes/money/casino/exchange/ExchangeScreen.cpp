#include "money/casino/exchange/ExchangeScreen.h"

#include "core/modules/PipeManager.h"

bool ExchangeScreen::init(const std::string& layout) {
    if (!CasinoScreen::init() || !load(layout)) return false;
    onTap("btn_back", [this] { goBack(); });
    bindHome(ModuleId::Recharge);
    bindPanel("panel_result");
    return true;
}

void ExchangeScreen::goBack() {
    removeFromParent();
    PipeManager::getInstance().removeModule(ModuleId::Recharge);
    PipeManager::getInstance().startUpModule(wayBack_.module, wayBack_.startType);
}
