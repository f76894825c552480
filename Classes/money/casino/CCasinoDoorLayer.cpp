/*
 * Shows the casino's entrance, with three games behind level gates and two ways into the exchange.
 * bindGame sets up a game's button so that a tap checks the gate, then sends the notification,
 * then shows the introduction. The exchange buttons check no gate here and pass the entrance as
 * the place to come back to.
 */
#include "money/casino/CCasinoDoorLayer.h"

#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "core/ui/MoveUFOAction.h"
#include "money/casino/CEscapeGameModuleFacade.h"

namespace {

void introduce(const char* place) {
    constexpr int Dealer = 20;
    feature::showIntro(place, Dealer);
}

}  // namespace

bool CCasinoDoorLayer::init() {
    if (!DoorLayer::init(ModuleId::EscapeGame, "CasinoUI.json")) return false;
    bindGame("roomEscapeButton", ELevelOpen::RoomEscape, CasinoNote::ShowEscapeEntry, "Cansino1IntroduceUI");
    bindGame("fishTreasureButton", ELevelOpen::FishTreasure, CasinoNote::ShowFishingEntry,
             "Cansino2IntroduceUI");
    bindGame("cowRunButton", ELevelOpen::BullRace, CasinoNote::ShowBullRace, "Cansino4IntroduceUI");
    onTap("prizesExchangeButton", [this] {
        // The last argument becomes the notification's type, which visitExchange hands over as the
        // way back to this entrance.
        notify(CasinoNote::ExchangePrizes, {}, CasinoNote::ShowEntrance);
        introduce("Cansino3IntroduceUI");
    });
    onTap("supplementButton", [this] {
        notify(CasinoNote::BuyCoins, {}, CasinoNote::ShowEntrance);
        introduce("Cansino5IntroduceUI");
    });

    bindPanel("panel_leavel1");
    addShips(*this, Ships::Both);
    return true;
}

void CCasinoDoorLayer::bindGame(const char* button, ELevelOpen gate, int note, const char* introduction) {
    LevelOpenUtil::setLevelTipVisible(find<engine::Widget>(button), gate);
    // The handler copies bindGame's parameters, because a tap comes long after bindGame has
    // returned.
    onTap(button, [this, gate, note, introduction] {
        if (isLocked(gate)) return;
        notify(note);
        introduce(introduction);
    });
}

// The player is told: by a prompt at the escape game, by a notice on the entrance at the others.
bool CCasinoDoorLayer::isLocked(ELevelOpen gate) {
    if (gate == ELevelOpen::RoomEscape) return LevelOpenUtil::isShowLevelTip(gate);
    const bool open = LevelOpenUtil::checkCurrentPlayerOpenModel(gate);
    // A locked game gets its notice here and the result is true, so bindGame sends no notification
    // and shows no introduction.
    if (!open) showLevelTip(gate);
    return !open;
}

void CCasinoDoorLayer::showLevelTip(ELevelOpen gate) {
    const auto [level, name] = LevelOpenUtil::getModelOpenLevel(gate);
    // Uses the panel that init bound under the same name, so the two strings have to match.
    feature::setText(showPanel("panel_leavel1").get(), "label_content",
                     feature::languageText("INADEQUATE_LEVEL_FORMAT", level, name));
}
