/*
 * Checks the newspaper, whose pages are the headline, the day's trends and the achievements. A
 * test first scripts the server's reply and then starts the news module on a page, because the
 * page asks for its data as it opens. Taps then turn the pages or claim a reward, and the checks
 * look at pictures, texts and the number of requests sent. Claims are tested for success, for
 * refusal and for an answer that comes after the player has moved on.
 */
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "shell/news/CNewsModuleFacade.h"
#include "tests/support/GameTest.h"

namespace {

class NewsTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn();
    }
    // The page is filled from the server's answer, so it can be read only after settle().
    void open(int page) {
        start(ModuleId::News, page);
        settle();
    }
    // The reply has to be set before the page opens, since opening sends the request.
    void openHeadline(const std::string& reply) {
        server().answer("GetNewsRequest", "GetNewsResponse", reply);
        open(NewsStart::Headline);
    }
    void openAchievements(const std::string& info) {
        server().answer("GetAchievementRequest", "GetAchievementResponse", R"({"info": )" + info + "}");
        open(NewsStart::Achievements);
    }
};

TEST_F(NewsTest, ARedPacketIsClaimedOnce) {
    openHeadline(R"({"newsid": "1", "playerEnterpriseType": 2, "effectType": 2, "info": ["A", "B%s"]})");
    EXPECT_EQ(text("title_label"), "A busy day in the design studios");
    // The parts of the text are joined without a gap, and "%s" stays as it is: "A" and "B%s" give
    // "AB%s". News text must not be used as a format string.
    EXPECT_EQ(text("news3_info"), "AB%s");

    server().answer("GetNewsRewardRequest", "GetNewsRewardResponse", R"({"itemId": 10103, "flag": 1})");
    tap("btn_getreward");
    settle();
    EXPECT_EQ(asked("GetNewsRewardRequest"), 1u);
    EXPECT_EQ(text("card_name_label"), "Friendship card");
    EXPECT_TRUE(shown("input_dec2"));
    EXPECT_FALSE(shown("input_dec1"));

    tap("news_reward");
    EXPECT_FALSE(exists("news_reward"));
    // After the claim the button is dead, which is what keeps a red packet from being claimed
    // twice.
    EXPECT_FALSE(canTouch("btn_getreward"));
    tap("today_news/btn_back");
    EXPECT_TRUE(modules().empty());
}

TEST_F(NewsTest, OnlyTheRightPeopleMayClaimARedPacket) {
    // The packet is for enterprise type 3. The player of these tests may claim packets of type 2,
    // as the test before shows, so the button has its disabled picture.
    openHeadline(R"({"newsid": "1", "playerEnterpriseType": 3, "effectType": 2})");
    EXPECT_EQ(picture("btn_getreward"), "get_reward_unabel_btn.png");

    // Now the type fits, but the effect "31" on the player forbids the claim as well. The tap must
    // not send a request.
    player().addBuff(effect("31"));
    openHeadline(R"({"newsid": "1", "playerEnterpriseType": 2, "effectType": 2})");
    tap("btn_getreward");
    settle();
    EXPECT_EQ(asked("GetNewsRewardRequest"), 0u);
}

TEST_F(NewsTest, AnOrdinaryHeadlineHasNoRedPacket) {
    openHeadline(R"({"newsid": "no such news", "playerEnterpriseType": 0, "effectType": 0, "info": ["A"]})");
    // An id that the client has no entry for gives an empty title, while the text from the server
    // is shown all the same.
    EXPECT_EQ(text("title_label"), "");
    EXPECT_EQ(text("news2_info"), "A");
    EXPECT_FALSE(shown("news3_panel"));
}

TEST_F(NewsTest, ThePagesLeadToEachOther) {
    // The pieces of a trend are joined into one line, "found a job" and " today" making "found a
    // job today". Bob has no pieces, and his row still has to appear with his name.
    DataSource::getInstance().addTodayTrend({"Ann", {"found a job", " today"}});
    DataSource::getInstance().addTodayTrend({"Bob", {}});
    open(NewsStart::Headline);
    tap("today_news/btn_left");
    EXPECT_EQ(text("trends_list/[0]/trend_info_label"), "found a job today");
    EXPECT_EQ(text("trends_list/[1]/trend_type_label"), "Bob");
    tap("today_trends/btn_right");
    settle();
    tap("today_news/btn_right");
    settle();
    tap("achievements/btn_left");
    settle();
    EXPECT_TRUE(exists("today_news"));
    tap("today_news/btn_left");
    tap("today_trends/btn_left");
    // Left of the trends there is no further page, so the newspaper closes and the module Explore
    // takes over.
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::Explore});
    EXPECT_FALSE(exists("today_trends"));
}

// The player's picture restarts the newspaper.
TEST_F(NewsTest, APageWhoseSuccessorIsRefusedGoesToo) {
    start(ModuleId::Main);
    pipe(PipeCode::P_BACK_HOME);
    open(NewsStart::Headline);
    refuse("GetAchievementRequest", 1160, "ErrorResponse");
    tap("head_icon");
    settle();
    EXPECT_FALSE(exists("today_news"));
    // With the headline gone as well, the home screen below can be used again; a page left behind
    // would cover it.
    tap("btn_house");
}

TEST_F(NewsTest, AchievementsShowHowFarThePlayerIs) {
    openAchievements(
        R"([{"type": 1, "id": 1, "ok": 1}, {"type": 1, "id": 2, "ok": 0}, {"type": 1, "id": 3, "ok": 0}])");
    // All three records count as reached, whether the reward was fetched (ok 1) or still waits (ok
    // 0). The fourth row has no record and so is shown as not done.
    EXPECT_EQ(text("count_label"), "Reached: 3 of 12");
    const char* images[] = {"hasgot", "getable", "getable", "nodone"};
    EXPECT_EQ(rows("achievement_list"), 4);
    for (int row = 0; row < 4; row++) {
        const std::string button = "achievement_list/[" + std::to_string(row) + "]/get_rewards_btn";
        EXPECT_EQ(picture(button), std::string("achievement_") + images[row] + "_btn.png");
        EXPECT_EQ(canTouch(button), row == 1 || row == 2);
    }
}

TEST_F(NewsTest, ARewardIsMarkedAlsoWhenAnotherTabIsOpenByThen) {
    // Both records have id 2 and differ only in type, so each is the second row of its own tab. A
    // mark set by id or row alone would land on the wrong tab.
    openAchievements(R"([{"type": 1, "id": 2, "ok": 0}, {"type": 3, "id": 2, "ok": 0}])");
    // The answer is held back until another tab is open. The wait layer is then closed by hand, as
    // it would keep the player from changing tabs.
    server().disturb("GetAchievementRewardRequest", host::Fault::Hold);
    tap("achievement_list/[1]/get_rewards_btn");
    ASSERT_TRUE(server().waitFor("GetAchievementRewardRequest"));
    post("net_wait_close");
    tap("achievement_enjoy");
    server().release();
    settle();

    EXPECT_EQ(text("ach_dec_label"), "Win a fight.");
    EXPECT_EQ(find("reward_panel")->children().size(), 2u);  // gold, but no diamonds
    tap("achievement_info");
    tick(1.1f);
    // The open tab still offers its own reward, type 3 with id 2. The claimed one, type 1 with id
    // 2, is marked once its tab is opened again below.
    EXPECT_EQ(picture("achievement_list/[1]/get_rewards_btn"), "achievement_getable_btn.png");
    tap("achievement_fight");
    EXPECT_EQ(picture("achievement_list/[1]/get_rewards_btn"), "achievement_hasgot_btn.png");
}

TEST_F(NewsTest, ARefusedClaimStaysOpen) {
    openAchievements(R"([{"type": 1, "id": 2, "ok": 0}])");
    refuse("GetAchievementRewardRequest", 1160, "ErrorResponse");
    tap("achievement_list/[1]/get_rewards_btn");
    settle();
    // A refused claim leaves the reward on offer, so the player can try again.
    EXPECT_EQ(picture("achievement_list/[1]/get_rewards_btn"), "achievement_getable_btn.png");
    EXPECT_FALSE(exists("achievement_info"));
}

}  // namespace
