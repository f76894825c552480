#include "TigerTask.pb.h"
#include "core/constants/NetCode.h"
#include "core/feature/Views.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "tests/support/GameTest.h"

namespace {

class TaskTest : public GameTest {
  protected:
    // "taskTrue", "taskStatus" and the like, besides what is offered: tasks 7, 8, 1 and 3.
    void open(const std::string& fields = R"("taskTrue": 0)", const std::string& player = "level: 30") {
        signIn(player);
        answerBoard(fields);
        start(ModuleId::Task);
        settle();
    }
    void answerBoard(const std::string& fields) {
        server().answer("TigerTaskRequest", "TigerTaskResponse",
                        R"({"task": {"count": 3, "refurbishCount": 2, "task1": 7, "task2": 8, "task3": 1,
                            "task4": 3, "taskStatus": 0, )" +
                            fields + "}}");
    }
    void draw() {
        tap("btn_accept_task");
        settle();
        tick(0.3f);  // the first turn
    }
    std::size_t boards() { return asked("TigerTaskRequest"); }
};

constexpr const char* Accepted =
    R"("taskTrue": 8, "reward1": 1, "reward2": 12, "reward3": 23, "reward4": 99)";
constexpr const char* Done =
    R"("taskTrue": 8, "taskStatus": 1, "reward1": 1, "reward2": 12, "reward3": 23, "reward4": 34)";

// --- drawing a task ---

TEST_F(TaskTest, ShowsTheFourTasks) {
    open();
    EXPECT_EQ(text("task_1/taskName"), "Back to school");
    EXPECT_EQ(text("task_4/taskName"), "Take the stage");
    EXPECT_EQ(picture("task_4/img_id"), "task_type_id_4.png");
    EXPECT_EQ(text("reward_refsh_Num"), "Draws left: 2");
    EXPECT_EQ(text("task_accept_num"), "Tasks left: 3");
}

TEST_F(TaskTest, AcceptsWhatTheBoardShowsWhenThePlayerStopsIt) {
    open();
    draw();
    EXPECT_EQ(text("reward_refsh_Num"), "Draws left: 1");
    tap("btn_accept_task");
    EXPECT_EQ(text("subRoot/description"), "Study a skill.");

    // Each reel's first place is on the line; the rewards slide on to their places.
    tick(5);
    std::vector<int> onLine;
    for (int i = 1; i <= 40; ++i) {
        const auto reward = find("reward_" + std::to_string(i));
        if (reward->position().y == find("reward_line")->position().y) onLine.push_back(i);
    }
    ASSERT_EQ(onLine.size(), 4u);

    answerBoard(Accepted);
    tap("btn_1");
    settle();
    const auto choice = sent<proto::TigerAcceptTaskRequestData>("TigerAcceptTaskRequest");
    EXPECT_EQ(choice.taskid(), 7);
    EXPECT_EQ((std::vector{choice.reward1(), choice.reward2(), choice.reward3(), choice.reward4()}), onLine);
    EXPECT_NE(onLine, (std::vector{1, 11, 21, 31}));  // where they were before
    EXPECT_EQ(text("new_task_name"), "An honest day");
}

TEST_F(TaskTest, TheMarkerGoesRoundTheTasks) {
    open(R"("taskTrue": 0, "refurbishCount": 9)");
    draw();
    tick(2.7f);
    tap("btn_accept_task");  // the marker is between two tasks
    EXPECT_FALSE(exists("subRoot"));
    const std::pair<float, const char*> stops[] = {{3.5f, "Finish a shift of city work."},
                                                   {5, "Spend time with somebody in Love Valley."},
                                                   {7, "Challenge somebody in the arena."}};
    for (const auto& [seconds, task] : stops) {
        tick(seconds);
        tap("btn_accept_task");
        EXPECT_EQ(text("subRoot/description"), task);
        tap("btn_2");
        tick(20);  // it waits for the next draw
        draw();
    }
}

TEST_F(TaskTest, ADrawNeedsTheServersConsent) {
    open();
    for (const char* refusal : {"ErrorResponse", "ServerResponse"}) {
        refuse("TigerRewardRefurbishRequest", 1179, refusal);
        draw();
        EXPECT_EQ(text("reward_refsh_Num"), "Draws left: 2") << refusal;
        EXPECT_FALSE(exists("marker")) << refusal;
    }
    accept("TigerRewardRefurbishRequest");
    server().disturb("TigerRewardRefurbishRequest", host::Fault::Repeat);
    draw();
    EXPECT_TRUE(exists("marker"));
    EXPECT_EQ(text("reward_refsh_Num"), "Draws left: 1");
}

TEST_F(TaskTest, NobodyDrawsBeyondTheDaysLimits) {
    const std::pair<const char*, const char*> cases[] = {
        {R"("taskTrue": 0, "refurbishCount": 0, "count": 0)", "You have no draws left today."},
        {R"("taskTrue": 0, "count": 0)", "You have done all of today's tasks."}};
    for (const auto& [board, tip] : cases) {
        open(board);
        tap("btn_accept_task");
        settle();
        EXPECT_EQ(asked("TigerRewardRefurbishRequest"), 0u);
        EXPECT_EQ(text("description"), tip);
        tick(3.1f);
    }
}

TEST_F(TaskTest, TellsHowOftenThePlayerCanStillDoWhatATaskAsksFor) {
    open(R"("taskTrue": 0, "task1": 3)", "fightCount: 6");
    draw();
    tap("btn_accept_task");
    EXPECT_EQ(text("last_count"), "6 left today");
}

TEST_F(TaskTest, TipsWaitUntilTheBoardIsClosed) {
    open();
    post(NetCode::G_NET_LEVEL_UP);
    tick(1);
    EXPECT_FALSE(exists("up_ui"));
    tap("btn_back");
    tick(1);
    EXPECT_TRUE(exists("up_ui"));
}

// --- the accepted task ---

TEST_F(TaskTest, ShowsTheAcceptedTaskWithItsRewards) {
    open(Accepted);
    EXPECT_EQ(text("new_task_name"), "An honest day");
    EXPECT_NE(text("reward_icon_description_3"), "");
    EXPECT_EQ(text("reward_icon_description_4"), "");  // an unknown reward
    EXPECT_EQ(asked("TigerTaskCompleteRequest"), 0u);
    tap("btn_back");
    EXPECT_TRUE(modules().empty());
    EXPECT_TRUE(find("second_view")->children().empty());
}

TEST_F(TaskTest, ATaskCanBeGivenUp) {
    open(Accepted);
    tap("btn_1");
    tap("subroot/btn_2");
    EXPECT_FALSE(exists("subroot"));
    answerBoard(R"("taskTrue": 0)");
    tap("btn_1");
    tap("subroot/btn_1");
    settle();
    EXPECT_EQ(asked("TigerGiveUpTaskRequest"), 1u);
    EXPECT_TRUE(exists("btn_accept_task"));
}

TEST_F(TaskTest, TheBoardIsDealtAgainWhenAllRewardsAreCollected) {
    open(Done);
    EXPECT_EQ(asked("TigerTaskCompleteRequest"), 1u);
    game().tap("btn_back");
    EXPECT_TRUE(exists("btn_back"));
    tick(3.1f);
    answerBoard(R"("taskTrue": 0)");
    for (int slot = 1; slot <= 4; ++slot) {
        EXPECT_EQ(boards(), 1u);
        tap("reward_icon_" + std::to_string(slot));
        game().tap("reward_icon_" + std::to_string(slot));  // counts only once
        EXPECT_EQ(text("reward_name_chick"),
                  "You got " + text("reward_icon_description_" + std::to_string(slot)) + "!");
        tick(2.1f);
    }
    settle();
    EXPECT_EQ(boards(), 2u);
    EXPECT_TRUE(exists("btn_accept_task"));
}

TEST_F(TaskTest, ThePlayerCanLeaveWhenTheRewardsAreRefused) {
    refuse("TigerTaskCompleteRequest", 1043, "ErrorResponse");
    open(Done);
    tap("btn_back");
    EXPECT_TRUE(modules().empty());
}

// --- with the tutorial ---

TEST_F(TaskTest, TheTutorialLeadsToTheFirstTask) {
    answerBoard(R"("taskTrue": 0)");
    signIn("guideId: 4 level: 3");
    start(ModuleId::Main);
    settle();
    tick(20);
    const auto says = [this](int step) { return shown("label_say" + std::to_string(step)); };
    EXPECT_TRUE(says(1));
    tap("btn_game");
    settle();
    EXPECT_TRUE(says(3));
    tap("btn_accept_task");
    settle();
    tick(1);
    EXPECT_TRUE(says(5));
    tick(10);  // the marker waits at the first task for as long as the player needs
    tap("btn_accept_task");
    EXPECT_TRUE(says(6));
    answerBoard(Accepted);
    tap("btn_1");
    settle();
    EXPECT_TRUE(says(7));
    EXPECT_EQ(text("new_task_name"), "An honest day");
    tap("btn_back");
    EXPECT_EQ(player().guideId, 5);
}

TEST_F(TaskTest, TheTutorialLeadsToTheFirstRewards) {
    answerBoard(Done);
    signIn("guideId: 6 level: 3");
    player().taskId = 8;
    start(ModuleId::Main);
    settle();
    tick(20);
    constexpr int RewardStep = 13;
    for (int i = 0; i < 20 && player().clientGuildId < RewardStep; ++i) {
        feature::continueGuide();
        tick(0.3f);
    }
    tap("btn_game");
    settle();
    tick(3.1f);
    answerBoard(R"("taskTrue": 0)");
    for (int slot = 1; slot <= 4; ++slot) {
        EXPECT_EQ(player().clientGuildId, RewardStep);
        tap("reward_icon_" + std::to_string(slot));
        tick(2.1f);
    }
    settle();
    EXPECT_TRUE(exists("btn_accept_task"));
    tap("btn_back");
    EXPECT_GT(player().clientGuildId, RewardStep);
}

}  // namespace
