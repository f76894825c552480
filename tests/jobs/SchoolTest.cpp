#include <algorithm>

#include "Work.pb.h"
#include "core/modules/ModuleId.h"
#include "engine/services/Recorder.h"
#include "engine/ui/Widgets.h"
#include "jobs/school/SchoolRules.h"
#include "tests/support/GameTest.h"

namespace {

class SchoolTest : public GameTest {
  protected:
    void open(const std::string& player) {
        signIn(player);
        start(ModuleId::Skill);
    }
    // The classes follow each other in the order of the skills.
    void openStatuses(const std::string& player, const std::string& chosen = "class") {
        open(player);
        tap("btn_study");
        tap(chosen);
        tap("btn_ok");
    }
    std::vector<std::pair<int, int>> lessons() {
        std::vector<std::pair<int, int>> chosen;
        for (const auto& request : allSent<proto::SkillStudyRequestData>("SkillStudyRequest")) {
            const auto data = request;
            chosen.emplace_back(data.skillid(), data.studystatus());
        }
        return chosen;
    }
};

TEST_F(SchoolTest, ALessonLeadsThroughItsPagesBackToTheSchool) {
    server().answer("SkillStudyRequest", "SkillStudyResponse",
                    R"({"skillRise": 7, "skillId": 14, "credit": 2, "level": 1})");
    openStatuses("level: 1 gold: 400 awareness_attr: 5 logic: '60'", "class:2");
    tap("btn_ok");  // nothing is chosen yet
    tap("list_item/[0]/listBackImg");
    tap("btn_ok");
    settle();
    EXPECT_EQ(lessons(), (std::vector<std::pair<int, int>>{{13, 1}}));

    EXPECT_TRUE(shown("status_1"));
    tap("resultPanel");  // too early
    EXPECT_TRUE(shown("status_1"));
    tick(3.1f);
    EXPECT_TRUE(shown("status_2"));
    EXPECT_EQ(text("label_skill"), "Logic +7");
    EXPECT_EQ(text("label_attr_value"), "-5");
    EXPECT_EQ(text("label_gold_value"), "400");
    tap("resultPanel");
    EXPECT_TRUE(shown("status_3"));
    EXPECT_EQ(text("label_credit"), "Credit +2");
    tap("resultPanel");
    EXPECT_TRUE(shown("status_4"));
    tap("resultPanel");
    EXPECT_TRUE(exists("btn_look"));
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::Skill});
}

TEST_F(SchoolTest, WithoutCreditOrANewGradeOnePageIsEnough) {
    server().answer("SkillStudyRequest", "SkillStudyResponse",
                    R"({"skillRise": 7, "skillId": 1, "credit": 0, "level": 1})");
    openStatuses("level: 1 gold: 400 awareness_attr: 5");
    tap("list_item/[0]/listBackImg");
    tap("btn_ok");
    settle();
    tick(3.1f);
    tap("resultPanel");
    EXPECT_TRUE(exists("btn_look"));
}

TEST_F(SchoolTest, AClassIsChosenAndPaid) {
    open("gold: 399 awareness: '5000' logic: '60'");
    tap("btn_study");
    EXPECT_EQ(text("class:2/label_title"), "Technical school");
    EXPECT_EQ(text("class:2/label_cost"), "400 gold");
    EXPECT_FALSE(canTouch("class:1"));  // nothing is left to learn
    EXPECT_FALSE(canTouch("btn_ok"));

    const auto height = [&](const char* item) { return find(std::string(item) + "/bg_1")->position().y; };
    const float low = height("class:2");
    tap("class:2");
    tap("class:2");
    EXPECT_EQ(height("class:2"), low + 10);
    tap("btn_ok");
    EXPECT_EQ(text("description"), "You don't have enough gold.");
    tap("class:3");
    EXPECT_EQ(height("class:2"), low);

    tap("btn_ok");  // costs 100
    EXPECT_TRUE(exists("study_statuses"));
    tap("btn_back");
    EXPECT_FALSE(canTouch("btn_ok"));
}

TEST_F(SchoolTest, TooFewPointsLeadToTheDistrict) {
    openStatuses("level: 1 gold: 400 awareness_attr: 4");
    tap("list_item/[0]/listBackImg");
    tap("btn_ok");
    EXPECT_TRUE(lessons().empty());
    tap("btn_confirm");
    settle();
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::CBD});
}

TEST_F(SchoolTest, DiamondsOpenALockedStatus) {
    openStatuses("level: 1 gold: 400 awareness_attr: 50 diamond: 10");
    tap("list_item/[2]/btn_quick");
    EXPECT_EQ(text("btn_1_name"), "Get diamonds");
    tap("btn_1");
    EXPECT_FALSE(exists("tip2_ui"));

    const auto bought = [] {
        return std::ranges::count_if(engine::takeCalls(), [](const engine::Call& call) {
            return call.text == "buy AdvanceStudy 1 10.00";
        });
    };
    tap("list_item/[1]/btn_quick");
    EXPECT_EQ(text("label_body"), "For 10 diamonds you can study like this today: With care");
    refuse("SkillStudyRequest", 1138, "ErrorResponse");
    tap("btn_1");
    settle();
    EXPECT_EQ(bought(), 0);
    tap("btn_ok");  // it isn't chosen for good
    EXPECT_EQ(lessons().size(), 1u);

    server().answer("SkillStudyRequest", "SkillStudyResponse", "{}");
    tap("list_item/[1]/btn_quick");
    tap("btn_1");
    settle();
    EXPECT_EQ(bought(), 1);
    EXPECT_EQ(lessons(), (std::vector<std::pair<int, int>>{{1, 2}, {1, 2}}));
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::TookALesson});
}

TEST_F(SchoolTest, OneLessonADay) {
    open("");
    player().addBuff(effect("6"));
    tap("btn_study");
    EXPECT_EQ(text("description"), "You have already had a lesson today.");
    tap("btn_look");
    tap("btn_study");
    EXPECT_TRUE(exists("skills"));
}

TEST_F(SchoolTest, TheSkillsAreShownWithTheirGrades) {
    open("awareness: '60' communicate: '5000'");
    tap("btn_look");
    EXPECT_EQ(text("label_level_x"), "Grade 1");
    EXPECT_EQ(text("label_title_x"), "Sketcher");
    EXPECT_EQ(text("label_value_x"), "60/120");
    EXPECT_EQ(find<engine::LoadingBar>("bar_x")->percent, 50);
    EXPECT_EQ(text("label_value_g"), "5000");

    tap("btn_rel");
    tap("skill_relations/btn_back");
    EXPECT_FALSE(exists("skill_relations"));
    tap("btn_back");
    EXPECT_TRUE(exists("btn_look"));
}

TEST(SchoolRules, ProgressIsInPercentOfTheGrade) {
    struct Case {
        int value, scoreMax;
        const char* text;
        int percent;
    };
    const Case cases[] = {
        {0, 50, "0/50", 0},
        {49, 50, "49/50", 98},
        {3000, 0, "3000", -1},
        {1'000'000'000, 2'000'000'000, "1000000000/2000000000", 50},
    };
    for (const Case& entry : cases) {
        const SkillProgress progress = skillProgress(entry.value, entry.scoreMax);
        EXPECT_EQ(progress.text, entry.text);
        EXPECT_EQ(progress.percent, entry.percent) << entry.text;
    }
}

}  // namespace
