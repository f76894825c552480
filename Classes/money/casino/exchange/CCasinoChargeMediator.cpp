#include "money/casino/exchange/CCasinoChargeMediator.h"

#include "money/casino/exchange/CChargeCoinLayer.h"
#include "money/casino/exchange/CChargePrizeLayer.h"
#include "money/casino/exchange/CRechargeModuleFacade.h"

CCasinoChargeMediator::CCasinoChargeMediator() : ScreenMediator(NAME) {
    tells(ExchangeNote::ShowCoins, &CCasinoChargeMediator::openFor<CChargeCoinLayer>);
    tells(ExchangeNote::ShowPrizes, &CCasinoChargeMediator::openFor<CChargePrizeLayer>);
    confirms(PipeCode::P_SUPPLEMENT_COIN_RES, &CChargeCoinLayer::showResult);
    tells(ExchangeNote::PrizeReceived, &CChargePrizeLayer::showResult);
}

// The player's own pages keep the navigator, and so do the screens that are opened from them.
template <class Shop>
void CCasinoChargeMediator::openFor(const WayBack& caller) {
    using feature::ViewSlot;
    const bool isPersonal = caller.module == ModuleId::Personal;
    show<Shop>(isPersonal ? ViewSlot::Second : ViewSlot::MainWithoutNavigator, caller);
}
