#include "money/casino/exchange/CCasinoChargeMediator.h"

#include "money/casino/exchange/CChargeCoinLayer.h"
#include "money/casino/exchange/CChargePrizeLayer.h"
#include "money/casino/exchange/CRechargeModuleFacade.h"

std::vector<int> CCasinoChargeMediator::listNotificationInterests() const {
    return {ExchangeNote::ShowCoins, PipeCode::P_SUPPLEMENT_COIN_RES, ExchangeNote::ShowPrizes,
            ExchangeNote::PrizeReceived};
}

// The player's own pages keep the navigator, and so do the screens that are opened from them.
template <class T>
void CCasinoChargeMediator::open(const CoreMVC::Notification& notification) {
    using feature::ViewSlot;
    const auto* wayBack = notification.body<const WayBack>();
    if (!wayBack) return;
    const bool isPersonal = wayBack->module == ModuleId::Personal;
    show<T>(isPersonal ? ViewSlot::Second : ViewSlot::MainWithoutNavigator, *wayBack);
}

void CCasinoChargeMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto coins = screen<CChargeCoinLayer>();
    const auto prizes = screen<CChargePrizeLayer>();
    switch (notification.getName()) {
        case ExchangeNote::ShowCoins:
            open<CChargeCoinLayer>(notification);
            break;
        case ExchangeNote::ShowPrizes:
            open<CChargePrizeLayer>(notification);
            break;
        case PipeCode::P_SUPPLEMENT_COIN_RES:
            if (coins && feature::succeeded(notification)) coins->showResult();
            break;
        case ExchangeNote::PrizeReceived:
            if (const int* itemId = notification.body<const int>(); prizes && itemId)
                prizes->showResult(*itemId);
            break;
    }
}
