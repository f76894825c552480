#include "explore/guildhall/GuildhallMediators.h"

#include "Government.pb.h"
#include "explore/guildhall/CGuildhallDonationLayer.h"
#include "explore/guildhall/CGuildhallDoorLayer.h"
#include "explore/guildhall/CGuildhallExchangeLayer.h"
#include "explore/guildhall/CGuildhallModuleFacade.h"

using feature::ViewSlot;

namespace {

// The warden explains both services of the hall.
void introduceTheHall() {
    feature::showIntro("CGuildhallExchangeLayerAnimation", 15);
}

}  // namespace

std::vector<int> CGuildhallDoorMediator::listNotificationInterests() const {
    return {GuildhallNote::ShowDoor};
}

void CGuildhallDoorMediator::handleNotification(const CoreMVC::Notification&) {
    show<CGuildhallDoorLayer>(ViewSlot::Main);
}

std::vector<int> CGuildhallExchangeMediator::listNotificationInterests() const {
    return {GuildhallNote::ShowExchange, GuildhallNote::MedalCount, PipeCode::P_ITEM_EXCHANGE_RES};
}

void CGuildhallExchangeMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto page = screen<CGuildhallExchangeLayer>();
    const int* number = notification.body<const int>();
    switch (notification.getName()) {
        case GuildhallNote::ShowExchange:
            if (number) showPage(notification.getType(), *number);
            break;
        case GuildhallNote::MedalCount:
            if (number && page) page->showPlayerCountNum(*number);
            break;
        case PipeCode::P_ITEM_EXCHANGE_RES:
            if (feature::succeeded(notification) && page) page->showExChangeResult();
            break;
    }
}

void CGuildhallExchangeMediator::showPage(int kind, int page) {
    const Medal* medal = findMedal(kind);
    if (!medal || page < 1 || page > static_cast<int>(medal->pages.size())) return;
    show<CGuildhallExchangeLayer>(ViewSlot::MainWithoutNavigator, kind, page);
    introduceTheHall();
}

std::vector<int> CGuildhallDonationMediator::listNotificationInterests() const {
    return {GuildhallNote::ShowDonation, GuildhallNote::DonationResult};
}

void CGuildhallDonationMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == GuildhallNote::ShowDonation) {
        show<CGuildhallDonationLayer>(ViewSlot::MainWithoutNavigator);
        introduceTheHall();
        return;
    }
    const auto* reply = notification.body<const proto::CharityDonateResponseData>();
    const auto donation = screen<CGuildhallDonationLayer>();
    if (reply && donation) donation->showDonationResult(*reply);
}
