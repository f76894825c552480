#include "Assn.pb.h"
#include "engine/ui/Lists.h"
#include "tests/league/LeagueGame.h"

namespace {

using MembershipTest = LeagueGame;

TEST_F(MembershipTest, ANewcomerJoinsALeagueAndGoesIn) {
    open("level: 10");
    EXPECT_FALSE(shown("change_league"));
    tap("enter_league");
    EXPECT_EQ(text("description"), "You are not in a league.");

    tap("join_league");
    EXPECT_EQ(find<engine::PageView>("page")->pageCount(), 6);
    EXPECT_EQ(text("page/[0]/leaguePeople"), "Members: 120");
    EXPECT_EQ(picture("page/[0]/leagueImg"), "mecha_impact_league.png");
    EXPECT_FALSE(find<engine::Widget>("pageStatus1")->bright);
    tap("page/[0]/league_selected_left_btn");
    tap("page/[0]/league_selected_right_btn");
    EXPECT_TRUE(find<engine::Widget>("pageStatus1")->bright);
    EXPECT_FALSE(find<engine::Widget>("pageStatus2")->bright);

    tapAndWait("page/[1]/confirmSelectBtn");
    EXPECT_EQ(sent<proto::JoinAssnRequestData>("JoinAssnRequest").assn(), "2");
    EXPECT_EQ(text("league_joined_dialog/content"), "You are now a member of the league Easy Life.");
    tap("enterButton");
    EXPECT_EQ(text("titleLable"), "Easy Life");
    tapAndWait("backBtn");
    EXPECT_TRUE(shown("change_league"));
}

TEST_F(MembershipTest, AMemberChangesToAnotherLeague) {
    open("level: 10 assn: 1");
    EXPECT_FALSE(shown("join_league"));
    tap("change_league");
    tap("confirmChangeBtn");
    EXPECT_EQ(find<engine::PageView>("page")->pageCount(), 5);
    EXPECT_FALSE(shown("pageStatus6"));
    EXPECT_EQ(text("page/[0]/leagueName"), "Easy Life");
    tapAndWait("page/[0]/confirmSelectBtn");
    EXPECT_EQ(sent<proto::ChangeAssnRequestData>("ChangeAssnRequest").assn(), "2");
    EXPECT_TRUE(exists("league_joined_dialog"));
}

TEST_F(MembershipTest, ARefusedPlayerIsNotWelcomed) {
    refuse("JoinAssnRequest", 1080);
    open("level: 10");
    tap("join_league");
    tapAndWait("page/[0]/confirmSelectBtn");
    EXPECT_FALSE(exists("league_joined_dialog"));
    EXPECT_EQ(text("description"), "You are already in a league.");
}

TEST_F(MembershipTest, JoiningAndChangingHaveTheirConditions) {
    open("level: 7");
    tap("join_league");
    EXPECT_FALSE(exists("league_choice"));
    tick(4);  // the prompt goes

    server().answer("GetAssnInfoRequest", "GetAssInfoResponse", R"({"day": 3})");
    for (const auto& [fields, button] :
         {std::pair{"level: 10", "join_league"}, std::pair{"level: 10 assn: 1", "change_league"}}) {
        open(fields);
        tap(button);
        EXPECT_EQ(text("description"), "You can change your league again in 3 days.");
        EXPECT_FALSE(exists("league_choice"));
        EXPECT_FALSE(exists("league_change_dialog"));
    }
}

TEST_F(MembershipTest, SomePlayersHaveTheSpecialEffect) {
    const struct {
        const char* player;
        bool special;
    } cases[] = {
        {"assn: 1 talent: 3", true},
        {"assn: 1 isVM: '12'", true},
        {"assn: 1 isVM: '2'", false},
        {"assn: 1 talent: 2 isVM: '0'", false},
    };
    for (const auto& [fields, special] : cases) {
        open(fields);
        tap("enter_league");
        EXPECT_EQ(shown("playerStatusLable1"), special) << fields;
        EXPECT_EQ(shown("playerStatusLable3"), !special) << fields;
        EXPECT_EQ(text("provalValueLable1"),
                  special ? "Your robot gains 15% more experience." : "Your robot gains 5% more experience.");
    }
}

TEST_F(MembershipTest, GoingHomeEndsTheModule) {
    open("assn: 1");
    tap("enter_league");
    tap("return_home_btn");
    EXPECT_TRUE(modules().empty());
}

}  // namespace
