#include "Hall.pb.h"
#include "core/modules/ModuleId.h"
#include "tests/support/GameTest.h"

namespace {

class FameTest : public GameTest {
  protected:
    void enterHall(const std::string& player = "") {
        signIn(player);
        openHall();
    }
    void openHall() {
        start(ModuleId::Fame);
        settle();
        tap("FameHallButton");
        settle();
    }
};

TEST_F(FameTest, TheEntranceOffersTheHeroes) {
    signIn();
    start(ModuleId::Fame);
    settle();
    EXPECT_EQ(sent<proto::GetDonateRankRequestData>("GetDonateRankRequest").commond(), 0);
    EXPECT_FALSE(shown("CelebrityButton"));
    tap("btn_doorLayer_back");
    EXPECT_TRUE(modules().empty());
}

TEST_F(FameTest, VisitingTheHeroesCountsForATask) {
    signIn();
    player().taskId = 2;
    openHall();
    EXPECT_EQ(text("heroNameLable1"), "Captain Mei");
    EXPECT_EQ(text("heroNameLable5"), "Old Bao");
    EXPECT_EQ(picture("heroImg2"), "hero_engineer.png");
    EXPECT_EQ(asked("TigerTaskUpdateCompleteRequest"), 1u);
    tap("return_home_btn");
    EXPECT_TRUE(modules().empty());
}

TEST_F(FameTest, TheFirstStoryEndsWithAnAward) {
    enterHall();
    tap("heroImg1");
    settle();
    EXPECT_EQ(text("heroName"), "Captain Mei");
    EXPECT_EQ(asked("LookHeroRequest"), 1u);
    tap("fame_hero/panel");
    tap("story_award");
    EXPECT_TRUE(exists("FameHallButton"));
}

TEST_F(FameTest, AnAwardThatIsRefusedIsNotAnnounced) {
    signIn();
    for (const char* refusal : {"ErrorResponse", "ServerResponse"}) {
        refuse("LookHeroRequest", 1026, refusal);
        openHall();
        tap("heroImg1");
        settle();
        EXPECT_EQ(text("description"), "You don't have enough gold.");
        tap("fame_hero/panel");
        EXPECT_FALSE(exists("story_award")) << refusal;
        EXPECT_TRUE(exists("FameHallButton"));
        tick(4);
    }
}

TEST_F(FameTest, OnlyItsOwnMarkTellsThatTheAwardWasGiven) {
    signIn();
    for (const auto& [item, isMark] : {std::pair{"1", false}, std::pair{"0", true}}) {
        player().addBuff(effect("173", item));
        accept("LookHeroRequest");
        openHall();
        tap("heroImg1");
        settle();
        EXPECT_EQ(asked("LookHeroRequest"), 1u);  // for the first one
        tap("fame_hero/panel");
        EXPECT_EQ(exists("story_award"), !isMark);
    }
}

TEST_F(FameTest, TooFewHeroesLeaveTheHallEmpty) {
    server().answer("GetHeroRequest", "GetHeroResponse",
                    R"({"players": [{"id": "unknown", "avatar": "x", "name": "Nobody"}]})");
    enterHall();
    EXPECT_EQ(text("description"), "get hero error");
    EXPECT_EQ(text("heroNameLable1"), "");
    tap("heroImg1");
    settle();
    EXPECT_EQ(text("heroName"), "");
    EXPECT_EQ(picture("heroImg"), "defualt_hero_img.png");
}

}  // namespace
