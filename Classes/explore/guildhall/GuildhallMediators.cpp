#include "explore/guildhall/GuildhallMediators.h"

#include "Government.pb.h"
#include "explore/guildhall/CGuildhallDonationLayer.h"
#include "explore/guildhall/CGuildhallDoorLayer.h"
#include "explore/guildhall/CGuildhallExchangeLayer.h"
#include "explore/guildhall/CGuildhallModuleFacade.h"

namespace {

// The warden explains both services of the hall.
constexpr feature::Introduction Warden{"CGuildhallExchangeLayerAnimation", 15};

}  // namespace

CGuildhallDoorMediator::CGuildhallDoorMediator() : ScreenMediator(NAME) {
    opens<CGuildhallDoorLayer>(GuildhallNote::ShowDoor, feature::ViewSlot::Main);
}

CGuildhallExchangeMediator::CGuildhallExchangeMediator() : ScreenMediator(NAME) {
    tells(GuildhallNote::ShowExchange, &CGuildhallExchangeMediator::showPage);
    tells(GuildhallNote::MedalCount, &CGuildhallExchangeLayer::showPlayerCountNum);
    confirms(PipeCode::P_ITEM_EXCHANGE_RES, &CGuildhallExchangeLayer::showExChangeResult);
}

void CGuildhallExchangeMediator::showPage(const CoreMVC::Notification& choice) {
    const int kind = choice.getType();
    const Medal* medal = findMedal(kind);
    const int* page = choice.body<const int>();
    if (!medal || !page || *page < 1 || *page > static_cast<int>(medal->pages.size())) return;
    show<CGuildhallExchangeLayer>(feature::ViewSlot::MainWithoutNavigator, kind, *page);
    feature::showIntro(Warden.prompt, Warden.id);
}

CGuildhallDonationMediator::CGuildhallDonationMediator() : ScreenMediator(NAME) {
    opens<CGuildhallDonationLayer>(GuildhallNote::ShowDonation, Warden);
    tellsOnceAnswered(GuildhallNote::DonationResult, &CGuildhallDonationLayer::showDonationResult);
}
