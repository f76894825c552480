/*
 * Shows what a day's work brought as a chain of popups. The constructor queues the pages that
 * resultPages picks, and init opens a first page about the status, which isn't in the queue. The
 * callback of each popup is showNextPage, which opens the next page with something to tell, or
 * goes home once the queue is empty.
 */
#include "jobs/jobs/WorkResultLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/platform/MusicManager.h"

WorkResultLayer::WorkResultLayer(proto::WorkingResponseData result, WorkStatus status, WorkRun run,
                                 int skillType)
    : result_(std::move(result)), status_(std::move(status)), skillType_(skillType) {
    // Reads the members, because the parameters result and status have already been moved from.
    for (const ResultPage page : resultPages(result_, status_.id, run)) pages_.push_back(page);
}

bool WorkResultLayer::init() {
    if (!Screen::init()) return false;
    openPage("WorkPromptUI12.json").fill("title_name", status_.name).text("content", status_.content);
    return true;
}

feature::Dialog WorkResultLayer::openPage(const std::string& layout) {
    // The callback keeps the chain going: a popup opened without it would not lead on to the next
    // page.
    return openPopup(layout, [this] { showNextPage(); });
}

void WorkResultLayer::showNextPage() {
    while (!pages_.empty()) {
        const ResultPage page = pages_.front();
        // Taken out before it is shown, so a page that returns false is skipped within the same
        // touch. With Event and Gains queued and no table row for the event, Gains opens at once.
        pages_.pop_front();
        if (showPage(page)) return;
    }
    MusicManager::getInstance().playButtonMusic(0);
    feature::goHome(ModuleId::Jobs);
}

bool WorkResultLayer::showPage(ResultPage page) {
    switch (page) {
        case ResultPage::Event:
            return showEvent();
        case ResultPage::Gains:
            return showGains();
        case ResultPage::Present:
            return showPresent();
        case ResultPage::GovernmentCredit:
            return showGovernmentCredit();
    }
    return false;
}

bool WorkResultLayer::showEvent() {
    const QVJson event = ConfigManager::getInstance()
                             .getConfig(Res::DATA_WORK_EVENT_JSON)
                             .getSubDictionary(result_.event().eventid());
    if (!event) return false;
    const bool good = result_.event().good_or_bad() == 1;
    const int effect = event.getItemIntValue("effect_value");
    const std::string skill = feature::languageText("CHAT_SKILL_TEACH_" + std::to_string(skillType_));
    // The table holds the size of the effect and the server's answer its direction: 5 is shown as
    // 5 for a good event and as -5 for a bad one.
    openPage("WorkPromptUI13.json")
        .fill("contentValue", skill, good ? effect : -effect)
        .text("content", event.getItemStringValue(good ? "good_text" : "bad_text"));
    return true;
}

bool WorkResultLayer::showGains() {
    const auto player = DataSource::getInstance().getPlayer();
    // The points are stored as a positive cost, so 10 appears as -10. What remains is read from
    // the player as the page opens, or is 0 without a player.
    openPage("WorkPromptUI15.json")
        .text("fenxi_value", result_.addskillvalue())
        .text("xinyong_value", result_.credit())
        .text("gongzhi_value", result_.salary())
        .text("fengxi_down", -status_.points)
        .text("fengxi_remain", player ? player->logic_attr : 0);
    return true;
}

// It lies in the warehouse, or comes by mail when that is full.
bool WorkResultLayer::showPresent() {
    const char* place = result_.item().value() == "0" ? "lable_ware_house" : "lable_ware_email";
    openPage("WorkPromptUI14.json").show(place, true);
    return true;
}

bool WorkResultLayer::showGovernmentCredit() {
    const auto player = DataSource::getInstance().getPlayer();
    const auto company = player ? DataSource::getInstance().getCorporate(player->id) : nullptr;
    // The name comes from the company stored under the player's own id; without one the page is
    // skipped.
    if (!company) return false;
    openPage("WorkPromptUI16.json").fill("content", company->enterpriseName);
    return true;
}
