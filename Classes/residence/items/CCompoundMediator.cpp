#include "residence/items/CCompoundMediator.h"

#include "core/modules/PipeManager.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/items/CCompoundCrystalsLayer.h"
#include "residence/items/CCompoundDoorLayer.h"
#include "residence/items/CCompoundFriendsCardLayer.h"

using feature::ViewSlot;

std::vector<int> CCompoundMediator::listNotificationInterests() const {
    return {DomicileNote::ShowSynthesis, PipeCode::P_COMPOSITE_RES, DomicileNote::ShowCardSynthesis,
            DomicileNote::ShowCrystalSynthesis};
}

void CCompoundMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case DomicileNote::ShowSynthesis:
            show<CCompoundDoorLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case DomicileNote::ShowCardSynthesis:
            show<CCompoundFriendsCardLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case DomicileNote::ShowCrystalSynthesis: {
            const auto* first = notification.body<const std::string>();
            show<CCompoundCrystalsLayer>(ViewSlot::MainWithoutNavigator, first ? *first : std::string());
            break;
        }
        case PipeCode::P_COMPOSITE_RES:
            if (feature::succeeded(notification)) synthesised();
            break;
    }
}

// A fresh screen shows what the player has now.
void CCompoundMediator::synthesised() {
    if (const auto crystals = screen<CCompoundCrystalsLayer>()) {
        crystals->countBag();
        const auto fresh = show<CCompoundCrystalsLayer>(ViewSlot::MainWithoutNavigator, std::string());
        if (fresh) fresh->onCompoundSuccess(crystals->confirmedKind());
    } else if (const auto cards = screen<CCompoundFriendsCardLayer>()) {
        cards->countBag();
        const auto fresh = show<CCompoundFriendsCardLayer>(ViewSlot::MainWithoutNavigator);
        if (fresh) fresh->onCompoundSuccess();
    }
    feature::reportTask(TaskEvent::Synthesised);
}
