#include "explore/explore/CExploreDwarfNinjaLayer.h"

#include "core/feature/Texts.h"
#include "core/platform/MusicManager.h"
#include "core/ui/CBattleReconLayer.h"
#include "explore/explore/CExploreModuleFacade.h"
#include "explore/explore/ExploreEvents.h"

CExploreDwarfNinjaLayer::CExploreDwarfNinjaLayer(std::weak_ptr<feature::ScreenMediator> mediator, int kind)
    : ExploreScreen(std::move(mediator)), kind_(kind), fight_(kind == EnemyKind::DwarfNinja ? 13 : 12) {}

bool CExploreDwarfNinjaLayer::init() {
    return Screen::init() && (kind_ == EnemyKind::DwarfNinja ? showDwarfNinja() : showBlackDragon());
}

bool CExploreDwarfNinjaLayer::showDwarfNinja() {
    if (!load("ExploreWipeOutMainUI.json")) return false;
    if (const auto info = find("info_bg")) info->visible = true;
    feature::setText(this, "title_label", feature::languageText("EXPLORE_NINJA_ROB_TITLE"));
    onQuietTap("btn_begin", [this] { scout(); });
    return true;
}

bool CExploreDwarfNinjaLayer::showBlackDragon() {
    if (!load("ExploerBlackDragonUI.json")) return false;
    onQuietTap("btn_wipeout", [this] { scout(); });
    if (const auto back = find("btn_back")) back->visible = true;
    onTap("btn_back", [this] {
        MusicManager::getInstance().stopBackgroundMusic(true);
        returnToArea(LostAge);
    });
    return true;
}

void CExploreDwarfNinjaLayer::onEnter() {
    ExploreScreen::onEnter();
    MusicManager::getInstance().playBackgroundMusic(Music, true, false);
}

void CExploreDwarfNinjaLayer::scout() {
    tips_ = holdTips();
    ask(Question::Reconnaissance, fight_, [this](const FightRecon& enemy) { offerFight(enemy); });
}

void CExploreDwarfNinjaLayer::offerFight(const FightRecon& enemy) {
    const auto dialog = engine::create<CBattleReconLayer>(enemy);
    if (!dialog) return;
    addChild(dialog);
    dialog->setStartBattleButton([this] {
        const std::string fight = std::to_string(fight_);
        notify(ExploreNote::Fight, &fight);
        pending_.asked();
    });
}

void CExploreDwarfNinjaLayer::receiveBattleData(const FightResultData& result) {
    removeAllChildren();
    pending_.replay(result, fight_, [this] { returnToArea(LostAge); });
    tips_.reset();  // the replay holds them until its result
}
