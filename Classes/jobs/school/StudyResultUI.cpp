#include "jobs/school/StudyResultUI.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "jobs/school/CSkillModuleFacade.h"

StudyResultUI::StudyResultUI(std::weak_ptr<feature::ScreenMediator> mediator, Lesson lesson)
    : Screen(std::move(mediator)), lesson_(std::move(lesson)) {
    enum { Gains = 2, Credit, NewGrade };
    pages_.push_back(Gains);
    if (lesson_.credit > 0) pages_.push_back(Credit);
    if (lesson_.newGrade) pages_.push_back(NewGrade);
}

bool StudyResultUI::init() {
    if (!Screen::init() || !load("StudyResultUI.json")) return false;
    const QVJson story = ConfigManager::getInstance()
                             .getConfig(Res::DATA_SKILL_STUDY_DOC_JSON)
                             .getSubDictionary(lesson_.status);
    if (story) feature::setText(this, "label_wait", story.getItemStringValue("text"));
    feature::setText(this, "label_skill", lesson_.skillGain);
    feature::setText(this, "label_attr_value", lesson_.attributeChange);
    feature::setText(this, "label_gold_value", lesson_.tuition);
    feature::setText(this, "label_credit", feature::languageText("CREDIT_UP", lesson_.credit));
    feature::setText(this, "label_credit_value", lesson_.credit);
    showPage(1);
    return true;
}

void StudyResultUI::onEnter() {
    Screen::onEnter();
    constexpr float Seconds = 3;
    if (const auto mask = find("mask_1"))
        mask->run(engine::moveTo(Seconds, {-2 * mask->size().width, mask->position().y}));
    run(engine::sequence({engine::delay(Seconds), engine::call([this] {
                              showNextPage();
                              onTap("resultPanel", [this] { showNextPage(); });
                          })}));
}

void StudyResultUI::showPage(int number) {
    for (int page = 1; page <= 4; ++page)
        feature::setShown(find<engine::Widget>("status_" + std::to_string(page)), page == number);
}

void StudyResultUI::showNextPage() {
    if (pages_.empty()) {
        removeFromParent();
        notify(SkillNote::ShowSchool);
        return;
    }
    showPage(pages_.front());
    pages_.pop_front();
}
