/*
 * Leads through the booking of a lesson in two steps on one layer: showClasses and showStatuses
 * each remove all children and load their own layout. The chosen class waits in class_ for the
 * second step. There study keeps the status and the diamonds in booked_ and sends the two ids, and
 * showResult joins both members with the server's answer for the result panel.
 */
#include "jobs/school/CSelectClassSkillLayer.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "Work.pb.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/PlayerRules.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/platform/ResolutionAdapter.h"
#include "core/ui/ConsumeTipUI.h"
#include "core/ui/TipUI.h"
#include "engine/sdk/AnalyticsSdk.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"
#include "jobs/school/CSkillModuleFacade.h"
#include "jobs/school/SkillProxies.h"
#include "jobs/school/StudyResultUI.h"

using feature::languageText;

namespace {

// Three rows of two, below the title.
engine::Point place(const engine::ScrollView& page, int type) {
    const auto [width, height] = page.innerSize();
    // Integer division pairs the types: 1 and 2 are in row 0, 5 and 6 in row 2, which lies 480
    // lower. Odd types stand on the left, even ones on the right.
    const int row = (type - 1) / 2;
    return {type % 2 == 1 ? 10 : width - 11, std::trunc(height - 351) - 240 * static_cast<float>(row)};
}

// The chosen class stands out.
void highlight(const engine::Widget& item, bool chosen) {
    // The move is relative, so calls must alternate: choosing the same card twice without a
    // release would lift it by 20. chooseClass sees to that by ignoring a tap on the chosen card.
    if (const auto card = item.find("bg_1"))
        card->setPosition(card->position() + engine::Point{0, chosen ? 10.f : -10.f});
    if (const auto background = item.find<engine::ImageView>("bg_2"))
        background->loadFrame(chosen ? "select_skill_back_s.png" : "select_skill_back_n.png");
}

}  // namespace

bool CSelectClassSkillLayer::init() {
    return Screen::init() && showClasses();
}

// --- the class ---

bool CSelectClassSkillLayer::showClasses() {
    removeAllChildren();
    // The back button of the second step leads here too, so the earlier choice is forgotten and a
    // class must be chosen again.
    class_ = {};
    const auto page = std::dynamic_pointer_cast<engine::ScrollView>(load("ClassListUI.json"));
    // The root of the layout has to be a scroll view, since the cards are placed by its inner
    // size. Otherwise init fails with this result.
    if (!page) return false;
    // On a low screen the player scrolls to what doesn't fit.
    const ResolutionAdapter& screen = ResolutionAdapter::getInstance();
    page->setSize({screen.designWidth, screen.designHeight});
    onTap("btn_back", [this] { notify(SkillNote::ShowSchool); });
    bindHome(ModuleId::Skill);
    onTap("btn_ok", [this] { confirmClass(); });
    // Stays off until chooseClass has filled class_, which confirmClass relies on.
    feature::setUsable(find<engine::Button>("btn_ok"), false);
    for (int type = 1; type <= 6; ++type) addClass(*page, type);
    return true;
}

void CSelectClassSkillLayer::addClass(engine::ScrollView& page, int type) {
    constexpr int TopGrade = 10;
    constexpr const char* Icons[] = {"img_skill_xx.png", "img_skill_fx.png", "img_skill_lw.png",
                                     "img_skill_gt.png", "img_skill_tn.png", "img_skill_yz.png"};
    const auto player = DataSource::getInstance().getPlayer();
    const auto item = engine::loadLayout("ClassItemUI.json");
    if (!player || !item) return;
    const QVJson lesson =
        player->getSKillConfig(ConfigManager::getInstance().getConfig(Res::DATA_SKILL_JSON), type);
    // Anchored at the right edge, as place gives even types a position measured from the right
    // side of the page.
    if (type % 2 == 0) item->setAnchor({1, 0});
    item->setPosition(place(page, type));
    page.addChild(item);
    feature::setText(item.get(), "label_title", lesson.getItemStringValue("school"));
    feature::setText(item.get(), "label_cost",
                     languageText("COMMON_GOLD", lesson.getItemIntValue("tuition")));
    feature::setText(item.get(), "label_point",
                     languageText("COMMON_POINT", lesson.getItemIntValue("add_score")));
    if (const auto icon = item->find<engine::ImageView>("img_skill")) icon->loadFrame(Icons[type - 1]);
    // A skill without a row or already at grade 10 is shown but gets no tap, so it can't be
    // chosen. The handler keeps its own copy of the lesson.
    if (lesson && lesson.getItemIntValue("level") != TopGrade)
        feature::onTap(item, [this, lesson](engine::Widget& chosen) { chooseClass(chosen, lesson); });
}

void CSelectClassSkillLayer::chooseClass(engine::Widget& item, const QVJson& lesson) {
    // Empty before the first choice, and also once the cards of an earlier visit are gone; then
    // there is nothing to set back.
    const auto before = classItem_.lock();
    if (before.get() == &item) return;
    if (before) highlight(*before, false);
    highlight(item, true);
    classItem_ = std::static_pointer_cast<engine::Widget>(item.shared_from_this());
    class_ = lesson;
    feature::setUsable(find<engine::Button>("btn_ok"), true);
}

void CSelectClassSkillLayer::confirmClass() {
    const auto player = DataSource::getInstance().getPlayer();
    // Only checks that the gold covers the tuition; nothing is deducted here.
    if (player && feature::canAfford(class_.getItemIntValue("tuition"), player->gold))
        showStatuses();
    else
        feature::showPrompt("ERROR_1026");
}

// --- how hard to study ---

void CSelectClassSkillLayer::showStatuses() {
    removeAllChildren();
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !load("SStatusListUI.json")) return;
    onTap("btn_back", [this] { showClasses(); });
    bindHome(ModuleId::Skill);
    onTap("btn_ok", [this] { study(list_.selected()); });

    // Kept as a member because the list hands back only an id, which status() looks up here again.
    statuses_ = studyStatuses(ConfigManager::getInstance().getConfig(Res::DATA_STUDY_STATUS_JSON));
    std::vector<feature::StatusList::Row> rows;
    for (const StudyStatus& status : statuses_)
        rows.push_back({.id = status.id,
                        .name = status.name,
                        .points = status.change,
                        .gain = status.gain,
                        .level = status.level});
    list_.fill(*this, "SStatusItemUI.json", rows, player->level, [this](int id) { offerToBuy(id); });
}

const StudyStatus* CSelectClassSkillLayer::status(int id) const {
    const auto found = std::ranges::find(statuses_, id, &StudyStatus::id);
    // The pointer leads into statuses_ and is good only until showStatuses fills that again. An
    // unknown id gives null.
    return found == statuses_.end() ? nullptr : &*found;
}

// For diamonds the player may study in a way that asks for a higher level.
void CSelectClassSkillLayer::offerToBuy(int id) {
    const StudyStatus* wanted = status(id);
    const auto player = DataSource::getInstance().getPlayer();
    const auto offer = TipUI::createWithJson("Tip2UI.json");
    if (!wanted || !player || !offer) return;
    const int price = wanted->diamonds;
    offer->setBody(languageText("SKILL_COST_DIAMOND_INFO", price, wanted->name));
    // The handler holds the id and the price by value, as it runs after this method has ended and
    // study looks the status up again. When the diamonds don't suffice, no purchase is attached
    // and the button's text changes instead.
    if (feature::canAfford(price, player->diamond))
        offer->onConfirm([this, id, price] { study(id, price); });
    else
        offer->setButton1Text(languageText("BUTTON_EXPLORE_TOP_UP_TITLE"));
    constexpr int OverTheList = 100;
    addChild(offer, OverTheList);
}

void CSelectClassSkillLayer::study(int status, int diamonds) {
    const StudyStatus* chosen = this->status(status);
    const auto player = DataSource::getInstance().getPlayer();
    if (!chosen || !player) return;
    // Each status names the attribute it draws on. Diamonds replace only the level, so a bought
    // status has to pass this check as well.
    if (player->getAttrValue(chosen->attribute) < chosen->cost()) {
        showTooFewPoints(*chosen);
        return;
    }
    // Booked before the note is sent, so that the answer finds it. The status is copied and
    // doesn't depend on the list staying as it is.
    booked_ = Booking{*chosen, diamonds};
    const StudyChoice choice{class_.getItemIntValue("id"), chosen->id};
    // The choice is a local variable, so whoever receives the note must be done with the pointer
    // before notify returns.
    notify(SkillNote::Study, &choice);
}

void CSelectClassSkillLayer::showTooFewPoints(const StudyStatus& status) {
    const auto tip =
        ConsumeTipUI::createUI(languageText("WORK_ADD_FRIEND_RES_ERROR_TITLE"),
                               languageText("SKILL_COST_STATUS_INFO", status.cost(), status.name),
                               ModuleId::Skill, ModuleId::CBD, status.attribute);
    if (tip) addChild(tip);
    // Cleared so that the player chooses afresh, even if the tip couldn't be made.
    list_.clearSelection();
}

void CSelectClassSkillLayer::showResult(const proto::SkillStudyResponseData& result) {
    // Taking the booking out leaves booked_ empty: a second answer, or one without a booking, ends
    // at the next line and counts no purchase or task.
    const auto booked = std::exchange(booked_, {});
    if (!booked) return;
    // An ordinary lesson is booked with 0 diamonds and isn't recorded as a purchase.
    if (booked->diamonds > 0) AnalyticsSdk::buy("AdvanceStudy", 1, booked->diamonds);
    feature::reportTask(TaskEvent::TookALesson);
    const std::string gain = "SKILL_UP_" + std::to_string(class_.getItemIntValue("type"));
    // The answer brings the gain and the credit, while the change of the attribute and the tuition
    // come from what was chosen. A skill id above that of the class means a new grade: 13 after a
    // class with id 12 does, 12 doesn't.
    const auto panel = engine::create<StudyResultUI>(
        mediator(), StudyResultUI::Lesson{
                        .status = booked->status.id,
                        .skillGain = languageText(gain, result.skillrise()),
                        .credit = result.credit(),
                        .attributeChange = booked->status.change,
                        .tuition = class_.getItemIntValue("tuition"),
                        .newGrade = result.skillid() > class_.getItemIntValue("id"),
                    });
    if (panel) addChild(panel);
}
