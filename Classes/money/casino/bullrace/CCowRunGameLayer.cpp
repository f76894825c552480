#include "money/casino/bullrace/CCowRunGameLayer.h"

#include "Casino.pb.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/platform/MusicManager.h"
#include "core/platform/ResolutionAdapter.h"
#include "engine/scene/Sprite.h"
#include "money/casino/CEscapeGameModuleFacade.h"
#include "money/casino/CasinoProxies.h"
#include "money/casino/bullrace/BullRace.h"
#include "money/casino/bullrace/CCowShowResultLayer.h"

namespace {

constexpr float RaceSeconds = 6;
constexpr int FirstBullTag = 9877;

std::string numbered(const char* name, int number) {
    return name + std::to_string(number);
}

int playersGold() {
    const auto player = DataSource::getInstance().getPlayer();
    return player ? player->gold : 0;
}

}  // namespace

bool CCowRunGameLayer::init() {
    if (!CasinoScreen::init()) return false;
    if (firstPage_ == static_cast<int>(BullRacePage::Selection))
        showSelection();
    else
        showMainPage();
    return page_ != nullptr;
}

bool CCowRunGameLayer::showPage(const std::string& layout) {
    if (page_) page_->removeFromParent();
    page_ = load(layout);
    return page_ != nullptr;
}

void CCowRunGameLayer::bindPageHead(void (CCowRunGameLayer::*goBack)()) {
    feature::setText(this, "label_coin_value", playersGold());
    showPanel("btn_charge", false);  // bets are in gold
    onTap("btn_back", [this, goBack] { (this->*goBack)(); });
    bindHome(ModuleId::EscapeGame);
}

void CCowRunGameLayer::leave() {
    notify(CasinoNote::ShowEntrance);
}

void CCowRunGameLayer::showMainPage() {
    if (!showPage("BullRunUI.json")) return;
    bindPageHead(&CCowRunGameLayer::leave);
    bindGuide();
    onTap("btn_enter", [this] { showSelection(); });
}

void CCowRunGameLayer::showSelection() {
    if (!showPage("SelectBullUI.json")) return;
    bindPageHead(&CCowRunGameLayer::showMainPage);
    for (int bull = 1; bull <= bullrace::Bulls; ++bull)
        onTap(numbered("img_", bull), [this, bull](engine::Widget& image) {
            mark("img_bull_selected", image);
            pickBull(bull);
        });
    pickBull(1);

    stake_ = bullrace::Stakes.front();
    int image = 0;
    for (const int stake : bullrace::Stakes)
        onTap(numbered("bet_", ++image), [this, stake](engine::Widget& chosen) {
            mark("img_bet_selected", chosen);
            stake_ = stake;
        });

    const bool mayBet = playersGold() >= bullrace::LeastGold;
    onTap("btn_bet", [this] { bet(); });
    feature::setUsable(find<engine::Widget>("btn_bet"), mayBet);
    showPanel("label_no_money_info", !mayBet);
}

void CCowRunGameLayer::mark(const char* marker, const engine::Widget& chosen) {
    if (const auto found = find(marker)) found->setPosition(chosen.position());
}

void CCowRunGameLayer::pickBull(int bull) {
    pick_ = bull;
    for (int other = 1; other <= bullrace::Bulls; ++other)
        showPanel(numbered("panel_", other), other == bull);
}

void CCowRunGameLayer::bet() {
    if (playersGold() < stake_)
        feature::showPrompt("ERROR_1026");
    else
        prepareRace();
}

// --- the race ---

void CCowRunGameLayer::prepareRace() {
    if (!showPage("BullAnimationUI.json")) return;
    showPanel("return_home_btn", false);
    if (const auto farBackground = find<engine::ImageView>("bg2")) farBackground->flipY = true;
    addBulls();
    MusicManager::getInstance().playEffect("sound/casino/cow_run_ready_effect.mp3", false);

    const auto tip = find<engine::ImageView>("img_tip");
    if (!tip) return;
    const auto grow = engine::scaleBy(0.3f, 1.5f, 1.5f), shrink = engine::scaleBy(0.3f, 1 / 1.5f, 1 / 1.5f);
    const auto ready = [image = tip.get()] { image->loadFrame("go.png"); };
    tip->run(engine::sequence({grow, shrink, engine::call(ready), grow->clone(), shrink->clone(),
                               engine::call([this] { startRace(); })}));
}

void CCowRunGameLayer::addBulls() {
    const float centre = ResolutionAdapter::getInstance().centerX;
    for (int i = 0; i < bullrace::Bulls; ++i) {
        const auto bull = std::make_shared<engine::Sprite>(engine::formatText("b%d_0.png", i + 1));
        bull->setPosition({centre - 180 + 90 * i, 90});
        bull->setScale(0.5f);
        addChild(bull, 0, FirstBullTag + i);
        bulls_[i] = bull;
    }
}

void CCowRunGameLayer::startRace() {
    playMusic("sound/casino/cow_run_bg.mp3");
    showPanel("img_tip", false);
    const float screenHeight = ResolutionAdapter::getInstance().designHeight;
    if (const auto track = find("panel_bg"))
        track->run(engine::moveBy(RaceSeconds, {0, screenHeight - track->size().height}));

    winner_ = bullrace::drawWinner(pick_);
    if (const auto name = find<engine::Label>(numbered("label_", winner_))) winnerName_ = name->text();
    const auto runs = bullrace::drawRuns(winner_, static_cast<int>(screenHeight));
    for (int i = 0; i < bullrace::Bulls; ++i) {
        const engine::Point finish{bulls_[i]->position().x, static_cast<float>(runs[i].finish)};
        const std::vector<std::string> steps{engine::formatText("b%d_0.png", i + 1),
                                             engine::formatText("b%d_1.png", i + 1)};
        bulls_[i]->run(engine::eased(runs[i].pace, engine::moveTo(RaceSeconds, finish)));
        bulls_[i]->run(engine::repeat(engine::animate(steps, 0.2f, true), 15));
    }
    once("report", RaceSeconds + 1, [this] { reportResult(); });
}

void CCowRunGameLayer::reportResult() {
    for (const auto& bull : bulls_) bull->removeFromParent();
    showPanel("return_home_btn");  // the way out if the server refuses the result
    bindHome(ModuleId::EscapeGame);
    const GameResultInfo info{GameResultInfo::BullRace, winner_ == pick_,
                              engine::formatText("%d:%d:%d", stake_, winner_, pick_)};
    notify(CasinoNote::ReportResult, &info);
}

void CCowRunGameLayer::showResult(const proto::GameResultResponseData& settled) {
    stopMusic();
    const BullRaceResult result{winner_, pick_, winnerName_,
                                settled.has_reward() ? std::optional(settled.reward().gold()) : std::nullopt};
    notify(CasinoNote::BullRaceResult, &result);
}
