#include "residence/items/CCompoundMediator.h"

#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/items/CCompoundCrystalsLayer.h"
#include "residence/items/CCompoundDoorLayer.h"
#include "residence/items/CCompoundFriendsCardLayer.h"

using feature::ViewSlot;

CCompoundMediator::CCompoundMediator() : ScreenMediator(NAME) {
    opens<CCompoundDoorLayer>(DomicileNote::ShowSynthesis);
    opens<CCompoundFriendsCardLayer>(DomicileNote::ShowCardSynthesis);
    tells(DomicileNote::ShowCrystalSynthesis, &CCompoundMediator::showCrystals);
    confirms(PipeCode::P_COMPOSITE_RES, &CCompoundMediator::synthesised);
}

void CCompoundMediator::showCrystals(const CoreMVC::Notification& notification) {
    const auto* first = notification.body<const std::string>();
    show<CCompoundCrystalsLayer>(ViewSlot::MainWithoutNavigator, first ? *first : std::string());
}

// A fresh screen shows what the player has now.
void CCompoundMediator::synthesised() {
    const auto machine = screen<SynthesisScreen>();
    if (machine && machine->isReady()) return;  // the answer came twice
    if (const auto crystals = screen<CCompoundCrystalsLayer>()) {
        const auto fresh = show<CCompoundCrystalsLayer>(ViewSlot::MainWithoutNavigator, std::string());
        if (fresh) fresh->onCompoundSuccess(crystals->confirmedKind());
    } else if (const auto cards = screen<CCompoundFriendsCardLayer>()) {
        const auto fresh = show<CCompoundFriendsCardLayer>(ViewSlot::MainWithoutNavigator);
        if (fresh) fresh->onCompoundSuccess();
    }
    feature::reportTask(TaskEvent::Synthesised);
}
