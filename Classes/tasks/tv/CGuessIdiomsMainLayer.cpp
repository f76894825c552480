#include "tasks/tv/CGuessIdiomsMainLayer.h"

#include "core/constants/Res.h"
#include "core/data/Clamped.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Handover.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/TipDiamondNotEnoughUtil.h"
#include "core/ui/TipUI.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "tasks/tv/CTVStationModuleFacade.h"

using feature::languageText;

// --- the home page ---

bool CGuessIdiomsMainLayer::showHomePage() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !openHomePage("IdiomsHomeUI.json", player->logic_attr, [this] { start(); })) return false;
    playsLeft_ = player->idiomCount;
    feature::setText(this, "label_count_value", playsLeft_);
    onTap("btn_add", [this] { notify(TvNote::GetBoughtPlays); });
    return true;
}

void CGuessIdiomsMainLayer::start() {
    constexpr int LogicNeeded = 5;
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    if (player->logic_attr < LogicNeeded)
        offer("IDIOM_LESS_LOGIC_TITLE", languageText("IDIOM_LESS_LOGIC_CONTENT"), [this] {
            feature::leaveForBusinessDistrict(shared_from_this(), ModuleId::TVStation,
                                              feature::Refill::Logic);
        });
    else if (player->idiomCount > 0)
        notify(TvNote::GetPuzzles);
    else
        offer("IDIOM_LESS_COUNT_TITLE", languageText("IDIOM_LESS_COUNT_CONTENT"),
              [this] { notify(TvNote::GetBoughtPlays); });
}

void CGuessIdiomsMainLayer::offer(const std::string& titleKey, const std::string& content,
                                  std::function<void()> accepted) {
    const auto dialog = TipUI::createWithJson("Tip2UI.json");
    if (!dialog) return;
    dialog->setTitle(languageText(titleKey));
    dialog->setBody(content);
    dialog->onConfirm(std::move(accepted));
    addChild(dialog);
}

void CGuessIdiomsMainLayer::showAddCountTip(const int& boughtPlays) {
    const QVJson row = ConfigManager::getInstance().getConfig(Res::DATA_CONSUME_JSON).getSubDictionary("9");
    const int most = row.getItemIntValue("max_count");
    if (boughtPlays >= most) {
        feature::showPrompt("IDIOM_ADD_COUNT_LIMIT");
        return;
    }
    const int next = boughtPlays + 1;
    const int price = clamped(std::int64_t{next} * row.getItemIntValue("need_diamond"));
    offer("IDIOM_ADD_COUNT_TITLE", languageText("IDIOM_ADD_COUNT_CONTENT", price, next, most),
          [this, price] { buyPlay(price); });
}

void CGuessIdiomsMainLayer::buyPlay(int price) {
    constexpr auto Plays = DiamondNotEnoughFeatures::IdiomRounds;
    if (TipDiamondNotEnoughUtil::hasEnoughDiamonds(Plays, price))
        notify(TvNote::BuyPlay);
    else
        TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*this, Plays);
}

void CGuessIdiomsMainLayer::updateAddCount() {
    playsLeft_ = clamped(std::int64_t{playsLeft_} + 1);
    feature::setText(this, "label_count_value", playsLeft_);
}

// --- the game ---

void CGuessIdiomsMainLayer::startGame(const proto::IdiomListResponseData& puzzles) {
    game_ = IdiomGame(readPuzzles(puzzles));
    if (game_.isWon()) {
        feature::showPrompt("TV_NO_QUESTIONS");
        return;
    }
    if (!openPage("IdiomsGameUI.json")) return;
    bindBoard();
    bindPanels();
    showQuestion();
    showHints();
    feature::reportTask(TaskEvent::PlayedTheIdiomQuiz);
}

void CGuessIdiomsMainLayer::bindBoard() {
    onTap("btn_back", [this] { goBack(); });
    onTap("bg_tip", [this] { buyHint(); });
    for (int slot = 1; slot <= IdiomGame::Slots; ++slot)
        onTap("bg_t_" + std::to_string(slot), [this, slot] { play(&IdiomGame::takeBack, slot); });
    for (int number = 1; number <= IdiomGame::Candidates; ++number)
        onTap("bg_s_" + std::to_string(number), [this, number] { play(&IdiomGame::place, number); });
}

void CGuessIdiomsMainLayer::bindPanels() {
    for (const char* panel : {"panel_next", "panel_giveup"}) showPanel(panel, false);
    for (const char* name : {"panel_fail", "panel_pass"})
        if (const auto panel = showPanel(name, false))
            feature::onTap(panel->find<engine::Widget>("btn_get"), [this] { claimReward(); });
    onTap("btn_next", [this] { showQuestion(); });
    onTap("panel_giveup", [this] { showPanel("panel_giveup", false); });
    onTap("btn_giveup", [this] { showFailPanel(); });
}

void CGuessIdiomsMainLayer::showQuestion() {
    constexpr int Seconds = 30;
    showPanel("panel_next", false);
    feature::setText(this, "label_quest_num", game_.solved() + 1);
    feature::setText(this, "label_j", game_.puzzle().clue);
    for (int number = 1; number <= IdiomGame::Candidates; ++number)
        feature::setText(this, "label_s_" + std::to_string(number), game_.candidate(number));
    showBoard();
    startClock(Seconds, [this] { showFailPanel(); });
}

void CGuessIdiomsMainLayer::showBoard() {
    constexpr engine::Color White{255, 255, 255}, Red{255, 0, 0};
    const bool wrong = game_.isFull() && !game_.isSolved();
    for (int slot = 1; slot <= IdiomGame::Slots; ++slot) {
        const auto label = find<engine::Label>("label_t_" + std::to_string(slot));
        if (!label) continue;
        label->setText(game_.textIn(slot));
        label->color = wrong ? Red : White;
    }
    for (int number = 1; number <= IdiomGame::Candidates; ++number)
        showPanel("bg_s_" + std::to_string(number), !game_.isPlaced(number));
}

void CGuessIdiomsMainLayer::play(void (IdiomGame::*move)(int), int number) {
    if (!clockRuns()) return;
    (game_.*move)(number);
    boardChanged();
}

void CGuessIdiomsMainLayer::boardChanged() {
    showBoard();
    if (game_.isSolved()) finishQuestion();
}

void CGuessIdiomsMainLayer::finishQuestion() {
    stopClock();
    game_.goOn();
    feature::setText(this, "label_gold", game_.gold());
    if (game_.isWon())
        showPanel("panel_pass");
    else
        feature::setText(showPanel("panel_next").get(), "label_gold_value", game_.gold());
}

void CGuessIdiomsMainLayer::goBack() {
    if (game_.isWon())
        showHomePage();
    else
        showPanel("panel_giveup");
}

void CGuessIdiomsMainLayer::showFailPanel() {
    stopClock();
    showPanel("panel_giveup", false);
    const auto panel = showPanel("panel_fail");
    feature::fillText(panel.get(), "label_gold", game_.gold());
}

void CGuessIdiomsMainLayer::claimReward() {
    if (game_.solved() > 0) reportScore(TvGame::IdiomQuiz, game_.solved());
    onceAnswered([this] { showHomePage(); });  // with what the game has left the player
}

// --- hints ---

void CGuessIdiomsMainLayer::buyHint() {
    constexpr auto Hint = DiamondNotEnoughFeatures::IdiomHint;
    if (!clockRuns() || !game_.canHint()) return;
    if (!TipDiamondNotEnoughUtil::hasEnoughDiamonds(Hint, game_.hintPrice())) {
        TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(*this, Hint);
        return;
    }
    const int number = game_.hintNumber();
    notify(TvNote::GetHint, &number);
}

void CGuessIdiomsMainLayer::updateTip() {
    if (!clockRuns() || !game_.canHint()) return;
    AnalyticsSdk::buy("IdiomRemind", 1, game_.hintPrice());
    game_.takeHint();
    showHints();
    boardChanged();
}

void CGuessIdiomsMainLayer::showHints() {
    constexpr engine::Color Grey{100, 100, 100};
    feature::setText(this, "label_tip_num", game_.hintsLeft());
    feature::setText(this, "label_diamond", game_.hintPrice());
    const auto button = find<engine::Widget>("bg_tip");
    if (!button || game_.hintsLeft() > 0) return;
    button->setTouchable(false);
    button->color = Grey;
}
