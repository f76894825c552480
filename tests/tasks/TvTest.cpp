#include <cstdlib>
#include <map>

#include "Casino.pb.h"
#include "Idiom.pb.h"
#include "core/constants/NetCode.h"
#include "core/feature/Views.h"
#include "core/modules/ModuleId.h"
#include "tests/support/GameTest.h"

namespace {

const std::string Guest =
    "level: 30 diamond: 100 logic_attr: 5 idiomCount: 1 awareness_attr: 20 completeDifferenceCount: 1";

class TvTest : public GameTest {
  protected:
    void open(const std::string& game, const std::string& player = Guest) {
        signIn(player);
        start(ModuleId::TVStation);
        tick(1);
        tap(game);
        tick(1);
    }
    void enter() {
        tap("btn_enter");
        settle();
    }
    std::string reportedScore() {
        const auto sent = allSent<proto::GameResultRequestData>("GameResultRequest");
        return sent.size() == 1 ? sent[0].tmp() : "none";
    }
};

// --- the door ---

TEST_F(TvTest, AGameOpensWithThePlayersLevel) {
    open("btn_cy", "level: 1");
    EXPECT_TRUE(exists("description"));
    EXPECT_FALSE(exists("idioms_home"));
    player().level = 3;
    tap("btn_dif");
    EXPECT_TRUE(exists("diff_home"));
    tap("btn_rule");
    tap("panel_mask");
    tap("btn_back");
    tick(1);
    tap("btn_doorLayer_back");
    EXPECT_TRUE(modules().empty());
}

// --- the idiom quiz ---

class IdiomTest : public TvTest {
  protected:
    // Two puzzles that the table knows, with their answers in the first four places.
    void SetUp() override {
        TvTest::SetUp();
        server().answer("IdiomListRequest", [](const host::Request&) {
            proto::IdiomListResponseData reply;
            add(reply, 1, {"SAF", "EAN", "DSO", "UND"});
            add(reply, 2, {"SIC", "KAN", "DTI", "RED"});
            return host::Answer(reply);
        });
    }
    void play() {
        open("btn_cy");
        enter();
    }
    void choose(std::initializer_list<int> candidates) {
        for (const int candidate : candidates) tap("bg_s_" + std::to_string(candidate));
    }
    void buyHint() {
        tap("bg_tip");
        settle();
    }

  private:
    static void add(proto::IdiomListResponseData& reply, int id, std::array<const char*, 4> parts) {
        auto& puzzle = *reply.add_idiomlist();
        puzzle.set_id(id);
        const auto* type = puzzle.GetDescriptor();
        for (int i = 1; i <= 12; ++i)
            puzzle.GetReflection()->SetString(&puzzle, type->FindFieldByName("r" + std::to_string(i)),
                                              i <= 4 ? parts[i - 1] : "XYZ");
    }
};

TEST_F(IdiomTest, AWholeGameEndsWithTheReward) {
    play();
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::PlayedTheIdiomQuiz});
    EXPECT_EQ(text("label_quest_num"), "1");
    choose({1, 2, 4, 3});
    EXPECT_EQ(find("label_t_1")->color, (engine::Color{255, 0, 0}));
    EXPECT_FALSE(shown("bg_s_4"));
    tap("bg_t_3");
    tap("bg_t_4");
    EXPECT_EQ(find("label_t_1")->color, (engine::Color{255, 255, 255}));
    choose({3, 4});
    EXPECT_EQ(text("label_gold_value"), "100");
    tick(40);  // the clock stands between two questions
    tap("btn_next");
    EXPECT_EQ(text("label_quest_num"), "2");
    EXPECT_EQ(text("label_time"), "30");
    choose({1, 2, 3, 4});
    server().answer(
        "GameResultRequest",
        std::vector<host::Reply>{
            {"GameResultResponse", R"({"gameid": 5})"},
            {"UpdateAttrResponse", R"({"id": "p1", "attr": [{"name": "idiomCount", "value": "7"}]})"}});
    tap("panel_pass/btn_get");
    settle();
    EXPECT_EQ(reportedScore(), "2");
    EXPECT_EQ(text("idioms_home/label_count_value"), "7");
}

TEST_F(IdiomTest, TheGameEndsWhenTheTimeIsUp) {
    play();
    choose({1, 2, 3, 4});
    tap("btn_next");
    tap("btn_back");
    tap("panel_giveup");  // beside the button: the player goes on
    tick(31);
    EXPECT_EQ(text("panel_fail/label_gold"), "Gold won: 100");
    tap("panel_fail/btn_get");
    settle();
    EXPECT_EQ(reportedScore(), "1");
}

TEST_F(IdiomTest, WhoGivesUpWithoutAnAnswerReportsNothing) {
    play();
    tap("btn_back");
    tap("btn_giveup");
    EXPECT_EQ(text("panel_fail/label_gold"), "Gold won: 0");
    tap("panel_fail/btn_get");
    settle();
    EXPECT_TRUE(exists("idioms_home"));
    EXPECT_EQ(asked("GameResultRequest"), 0u);
}

TEST_F(IdiomTest, HintsAreGivenWhenTheServerGrantsThem) {
    play();
    server().disturb("IdiomAnswerCueRequest", host::Fault::Repeat);
    buyHint();
    EXPECT_EQ(text("label_t_1"), "SAF");
    EXPECT_EQ(text("label_tip_num"), "9");
    EXPECT_EQ(text("label_diamond"), "10");

    refuse("IdiomAnswerCueRequest", 1084, "ErrorResponse");
    buyHint();
    EXPECT_EQ(text("label_t_2"), "");
    EXPECT_EQ(text("label_tip_num"), "9");
    tick(31);  // the clock goes on after the refusal
    EXPECT_TRUE(shown("panel_fail"));
}

// Touches are off meanwhile, whatever for: here the server checks the task that asks for the quiz.
TEST_F(IdiomTest, TheClockStandsWhileThePlayerWaits) {
    constexpr int PlayTheQuiz = 13;
    play();
    player().taskId = PlayTheQuiz;
    server().disturb("TigerTaskUpdateCompleteRequest", host::Fault::Hold);
    feature::reportTask(TaskEvent::PlayedTheIdiomQuiz);
    ASSERT_TRUE(server().waitFor("TigerTaskUpdateCompleteRequest"));
    const int left = std::stoi(text("label_time"));
    tick(40);
    EXPECT_EQ(text("label_time"), std::to_string(left));
    server().release();
    settle();
    tick(10);
    EXPECT_LE(std::stoi(text("label_time")), left - 10);
}

TEST_F(IdiomTest, AResultThatGotLostCanBeSentAgain) {
    play();
    choose({1, 2, 3, 4});
    tap("btn_next");
    tap("btn_back");
    tap("btn_giveup");
    server().disturb("GameResultRequest", host::Fault::Drop);
    refuse("GameResultRequest", 1043, "ErrorResponse");
    tap("panel_fail/btn_get");
    settle();
    tap("retry_btn");
    settle();
    EXPECT_EQ(asked("GameResultRequest"), 2u);
    EXPECT_TRUE(exists("description"));
    EXPECT_TRUE(exists("idioms_home"));
}

TEST_F(IdiomTest, AHintNeedsItsPrice) {
    play();
    player().diamond = 4;
    buyHint();
    EXPECT_TRUE(exists("tip2_ui"));
    EXPECT_EQ(asked("IdiomAnswerCueRequest"), 0u);
}

TEST_F(IdiomTest, WithoutPuzzlesThePlayerStaysAtHome) {
    server().answer("IdiomListRequest",
                    [](const host::Request&) { return host::Answer(proto::IdiomListResponseData()); });
    play();
    EXPECT_TRUE(exists("description"));
    tap("btn_rule");
}

TEST_F(IdiomTest, APlayerWithoutLogicIsSentToTheBusinessDistrict) {
    open("btn_cy", "level: 30 logic_attr: 4 idiomCount: 1");
    refuse("GetEnterpriseListRequest", 1026, "ErrorResponse");
    enter();
    EXPECT_EQ(asked("IdiomListRequest"), 0u);
    tap("btn_1");
    settle();
    server().answer("GetEnterpriseListRequest", "GetEnterpriseListResponse", "{}");
    enter();  // the quiz is still there
    tap("btn_1");
    settle();
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::CBD});
}

TEST_F(IdiomTest, AnotherRoundCostsMoreEachTime) {
    server().answer("GetAddIdiomCountRequest", "GetAddIdiomCountResponse", R"({"count": 4})");
    open("btn_cy", "level: 30 logic_attr: 5 diamond: 50");
    enter();
    tap("btn_1");  // there is no round left: buy one
    settle();
    EXPECT_NE(text("label_body").find("costs 50 diamonds"), std::string::npos);

    refuse("AddIdiomCountRequest", 1077);
    tap("btn_1");
    settle();
    EXPECT_EQ(text("label_count_value"), "0");

    accept("AddIdiomCountRequest");
    server().disturb("AddIdiomCountRequest", host::Fault::Repeat);
    tap("btn_add");
    settle();
    tap("btn_1");
    settle();
    EXPECT_EQ(text("label_count_value"), "1");

    server().answer("GetAddIdiomCountRequest", "GetAddIdiomCountResponse", R"({"count": 5})");
    tap("btn_add");
    settle();
    EXPECT_FALSE(exists("tip2_ui"));
    EXPECT_EQ(asked("AddIdiomCountRequest"), 2u);
}

// --- spot-the-difference ---

class DifferenceTest : public TvTest {
  protected:
    void play() {
        open("btn_dif");
        setClock(12, 0);
        enter();
    }
    void answerAll() {
        for (int question = 1; question <= 10; ++question) {
            EXPECT_EQ(text("label_num"), std::to_string(question));
            tap("img_1");
            tap("img_2");
            tick(10);
        }
    }
};

TEST_F(DifferenceTest, StartsOnlyOnAir) {
    open("btn_dif");
    const std::pair<int, int> closed[] = {{11, 29}, {13, 31}};
    for (const auto& [hour, minute] : closed) {
        setClock(hour, minute);
        enter();
        EXPECT_EQ(asked("JoinCompletelyDifferenceRequest"), 0u) << hour << ":" << minute;
    }
    setClock(13, 30);
    enter();
    EXPECT_EQ(asked("JoinCompletelyDifferenceRequest"), 1u);
    EXPECT_TRUE(exists("diff_game"));
}

TEST_F(DifferenceTest, NeedsARoundAndAwareness) {
    open("btn_dif", "level: 30 awareness_attr: 19");
    setClock(12, 0);
    enter();
    EXPECT_FALSE(exists("btn_confirm"));
    player().completeDifferenceCount = 1;
    enter();
    EXPECT_EQ(asked("JoinCompletelyDifferenceRequest"), 0u);
    tap("btn_confirm");
    settle();
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::CBD});
}

TEST_F(DifferenceTest, ARefusedStartOpensNoGame) {
    refuse("JoinCompletelyDifferenceRequest", 1082);
    play();
    EXPECT_TRUE(exists("diff_home"));
}

TEST_F(DifferenceTest, AWholeGameEndsWithTheReward) {
    play();
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::PlayedSpotTheDifference});
    answerAll();
    settle();
    EXPECT_EQ(reportedScore(), text("label_ti"));
    EXPECT_EQ(text("panel_result/label_gold_value"), "Prize points: 5");
    tap("panel_result");
    EXPECT_TRUE(exists("diff_home"));
}

TEST_F(DifferenceTest, TheAnswersCanBeLookedAtAgain) {
    server().answer("GameResultRequest", [](const host::Request&) {
        proto::GameResultResponseData withoutReward;
        withoutReward.set_gameid(4);
        return host::Answer(withoutReward);
    });
    play();
    const std::string first = text("label_quest");
    answerAll();
    settle();
    EXPECT_FALSE(shown("panel_result"));  // there was no reward

    tap("list_answer/[0]");
    EXPECT_EQ(text("label_quest"), first);
    EXPECT_EQ(picture("list_answer/[0]"), "img_current.png");
    EXPECT_EQ(picture("list_answer/[9]"), "img_pass.png");
    EXPECT_TRUE(shown("label_your_answer_2"));
    EXPECT_FALSE(shown("label_your_answer_1"));
    int votes = 0;
    for (int option = 1; option <= 4; ++option)
        votes += std::stoi(text("label_answer_" + std::to_string(option) + "_value"));
    EXPECT_EQ(votes, 8);  // the player's and those of seven rivals

    drag("panel_answer", "400,60");
    EXPECT_EQ(text("label_num"), "2");
    drag("panel_answer", "100,60");
    drag("panel_answer", "100,60");  // there is none before the first
    EXPECT_EQ(text("label_num"), "1");
    tap("btn_back");
    EXPECT_TRUE(exists("diff_home"));
}

TEST_F(DifferenceTest, WhoDoesNotChooseIsOut) {
    play();
    tap("btn_back");
    tap("panel_tip2");
    tick(11);
    tap("panel_tip1");
    EXPECT_TRUE(exists("diff_home"));
    EXPECT_EQ(asked("GameResultRequest"), 0u);
}

// The casino reports its games by the same messages.
TEST_F(DifferenceTest, AnAnswerToAnotherGameIsNoneOfTheStationsBusiness) {
    server().answer("GameResultRequest", "GameResultResponse", R"({"gameid": 6})");
    play();
    answerAll();
    settle();
    EXPECT_TRUE(exists("diff_game"));
    EXPECT_FALSE(shown("panel_result"));
}

}  // namespace
