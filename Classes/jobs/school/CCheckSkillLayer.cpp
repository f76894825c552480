/*
 * Shows the grade, name and progress of the six skills, joining the player's values with the table
 * of skills. From here the player goes back to the school, on to the lessons, or to an explanation
 * that is laid over this screen as a child.
 */
#include "jobs/school/CCheckSkillLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "jobs/school/CSkillModuleFacade.h"
#include "jobs/school/SchoolRules.h"

namespace {

// Tells what the skills are good for.
class SkillRelations : public feature::Screen {
  public:
    bool init() override {
        if (!Screen::init() || !load("SRelationUI.json")) return false;
        // It only lies on top of the skills, so closing it takes no note: the screen below is
        // still there.
        onTap("btn_back", [this] { removeFromParent(); });
        bindHome(ModuleId::Skill);
        return true;
    }
};

}  // namespace

bool CCheckSkillLayer::init() {
    if (!Screen::init() || !load("SkillListUI.json")) return false;
    onTap("btn_back", [this] { notify(SkillNote::ShowSchool); });
    bindHome(ModuleId::Skill);
    onTap("btn_study", [this] {
        // The entrance's study button makes the same check, so both ways to the lessons depend on
        // it.
        if (mayStudyToday()) notify(SkillNote::ChooseLesson);
    });
    onTap("btn_rel", [this] {
        if (const auto relations = engine::create<SkillRelations>()) addChild(relations);
    });
    showSkills();
    return true;
}

void CCheckSkillLayer::showSkills() {
    const auto player = DataSource::getInstance().getPlayer();
    // Without a player the labels and bars stay as the layout has them.
    if (!player) return;
    const QVJson skills = ConfigManager::getInstance().getConfig(Res::DATA_SKILL_JSON);
    int type = 0;
    for (const char letter : std::string("xftsyg")) {  // the widgets of the six types end so
        // The place of the letter is the skill's type: x is 1 and g is 6, so the letters must not
        // be reordered. Counting comes before the check on the row, so a missing skill doesn't
        // shift those after it.
        type++;
        const QVJson skill = player->getSKillConfig(skills, type);
        if (!skill) continue;
        const auto [text, percent] =
            skillProgress(player->getSkillValue(type), skill.getItemIntValue("score_max"));
        const std::string grade = std::to_string(skill.getItemIntValue("level"));
        feature::setText(this, std::string("label_level_") + letter,
                         feature::languageText("SKILL_CHECK_GRADE") + grade);
        feature::setText(this, std::string("label_title_") + letter, skill.getItemStringValue("name"));
        feature::setText(this, std::string("label_value_") + letter, text);
        const auto bar = find<engine::LoadingBar>(std::string("bar_") + letter);
        // A negative percent leaves the bar untouched.
        if (bar && percent >= 0) bar->percent = percent;
    }
}
