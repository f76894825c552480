#include "tasks/tv/CTVStationUnlikeMainLayer.h"

#include "Common.pb.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/DateUtil.h"
#include "core/feature/Handover.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/ConsumeTipUI.h"
#include "core/ui/ResourceUtil.h"
#include "engine/ui/Lists.h"
#include "tasks/tv/CTVStationModuleFacade.h"

using feature::languageText;

// --- the home page ---

bool CTVStationUnlikeMainLayer::showHomePage() {
    const auto player = DataSource::getInstance().getPlayer();
    return player && openHomePage("DiffHomeUI.json", player->awareness_attr, [this] { start(); });
}

void CTVStationUnlikeMainLayer::start() {
    constexpr int BroadcastTime = 0, AwarenessNeeded = 20;
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    if (!DateUtil::isOnTime(BroadcastTime)) {
        feature::showPrompt("DIFF_GAME_TIME_TIP_INFO");
    } else if (player->completeDifferenceCount <= 0) {
        feature::showPrompt("ERROR_1083");
    } else if (player->awareness_attr < AwarenessNeeded) {
        addChild(ConsumeTipUI::createUI(languageText("TVSTATION_UNLIKE_IMAGINATION_UNENOUGH_TITLE"),
                                        languageText("ERROR_1077"), ModuleId::TVStation, ModuleId::CBD,
                                        static_cast<int>(feature::Refill::Awareness)));
    } else {
        notify(TvNote::StartDifferenceGame);
        feature::reportTask(TaskEvent::PlayedSpotTheDifference);
    }
}

// --- the game ---

void CTVStationUnlikeMainLayer::startGame() {
    table_ = ConfigManager::getInstance().getConfig(Res::DATA_COMPLETEDIF_JSON);
    questions_ = DifferenceGame::drawQuestions(table_.getAllMemberNames());
    if (questions_.size() < DifferenceGame::Questions) {
        feature::showPrompt("TV_NO_QUESTIONS");
        return;
    }
    if (!openPage("DiffGameUI.json")) return;
    game_ = {};
    shownAnswer_ = -1;
    bindGame();
    openQuestion();
}

void CTVStationUnlikeMainLayer::bindGame() {
    for (const char* panel : {"panel_answer", "panel_tip1", "panel_tip2", "panel_result"})
        showPanel(panel, false);
    for (int option = 1; option <= DifferenceGame::Options; ++option)
        onTap("img_" + std::to_string(option), [this, option] {
            if (!game_.isOver()) choose(option);
        });
    onTap("btn_back", [this] { goBack(); });
    onTap("panel_tip2", [this] { showPanel("panel_tip2", false); });
    for (const char* exit : {"btn_exit", "panel_tip1", "panel_result"})
        onTap(exit, [this] { showHomePage(); });
}

void CTVStationUnlikeMainLayer::openQuestion() {
    constexpr int Seconds = 10;
    choose(0);
    showQuestion(game_.question());
    startClock(Seconds, [this] { timeUp(); });
}

void CTVStationUnlikeMainLayer::showQuestion(int question) {
    const QVJson row = table_.getSubDictionary(questions_[question]);
    feature::setText(this, "label_num", question + 1);
    feature::setText(this, "label_quest", row.getItemStringValue("title"));
    int option = 0;
    for (const char* text : {"a", "b", "c", "d"})
        feature::setText(this, "label_" + std::to_string(++option), row.getItemStringValue(text));
}

void CTVStationUnlikeMainLayer::choose(int chosen) {
    chosen_ = chosen;
    for (int option = 1; option <= DifferenceGame::Options; ++option)
        if (const auto image = find<engine::ImageView>("img_" + std::to_string(option)))
            image->loadFrame(option == chosen ? "tv_item_selected.png" : "btn_option_n.png");
}

void CTVStationUnlikeMainLayer::timeUp() {
    if (chosen_ == 0) {
        abandon();
        return;
    }
    game_.answer(chosen_, DifferenceGame::drawRivals());
    feature::setText(this, "label_ti", game_.score());
    feature::setText(this, "label_gold", DifferenceGame::goldFor(game_.score()));
    lookAt(game_.question() - 1);
    if (game_.isOver())
        finishGame();
    else
        openQuestion();
}

// Who doesn't choose is out: the next touch anywhere leads home.
void CTVStationUnlikeMainLayer::abandon() {
    showPanel("panel_tip2", false);
    if (const auto everywhere = find<engine::Widget>("panel_tip1")) everywhere->enabled = true;
    feature::showPrompt("TV_UNLIEK_GIVE_UP_INFO");
}

void CTVStationUnlikeMainLayer::finishGame() {
    showPanel("panel_tip2", false);
    if (const auto list = find<engine::ListView>("list_answer")) {
        list->setTouchable(true);
        list->onSelect([this](engine::ListView& sender) {
            lookAt(sender.selectedIndex());
            showQuestion(shownAnswer_);
        });
    }
    feature::onQuietTap(find<engine::Widget>("panel_answer"),
                        [this](engine::Widget& panel) { swipe(panel); });
    reportScore(TvGame::SpotTheDifference, game_.score());
}

void CTVStationUnlikeMainLayer::goBack() {
    if (game_.isOver())
        showHomePage();
    else
        showPanel("panel_tip2");
}

void CTVStationUnlikeMainLayer::showRewardResult(const proto::RewardInfo& reward) {
    if (!game_.isOver()) return;
    const auto panel = showPanel("panel_result");
    feature::fillText(panel.get(), "label_gold_value", reward.prizecode());
    feature::fillText(panel.get(), "label_content", game_.score());
    const bool hasItem = reward.items_size() > 0;
    const auto picture = find<engine::ImageView>("img_item");
    feature::setShown(picture, hasItem);
    feature::setShown(find<engine::Widget>("label_item_value"), hasItem);
    if (!hasItem) return;
    ResourceUtil::loadImg(picture, "1_card");
    feature::fillText(panel.get(), "label_item_value", reward.items(0).number());
}

// --- the answers given ---

// Marks the question in the list and shows how everybody has voted.
void CTVStationUnlikeMainLayer::lookAt(int question) {
    const auto list = find<engine::ListView>("list_answer");
    const auto mark = [&](int index, const char* frame) {
        const auto item = list ? std::dynamic_pointer_cast<engine::ImageView>(list->item(index)) : nullptr;
        if (item) item->loadFrame(frame);
    };
    mark(shownAnswer_, "img_pass.png");
    mark(question, "img_current.png");
    shownAnswer_ = question;

    showPanel("panel_answer");
    const DifferenceGame::Answer& answer = game_.answers()[question];
    for (int option = 1; option <= DifferenceGame::Options; ++option) {
        const std::string number = std::to_string(option);
        feature::setText(this, "label_answer_" + number + "_value", answer.votes[option - 1]);
        showPanel("label_your_answer_" + number, option == answer.chosen);
    }
}

void CTVStationUnlikeMainLayer::swipe(const engine::Widget& panel) {
    constexpr int Least = 20;
    const int way = static_cast<int>(panel.lastTouch().position.x - panel.lastTouch().start.x);
    if (std::abs(way) <= Least) return;
    const int question = shownAnswer_ + (way < 0 ? -1 : 1);
    if (question < 0 || question >= DifferenceGame::Questions) return;
    lookAt(question);
    showQuestion(question);
}
