/*
 * Plays bull races through the casino's pages and checks the rules of the draw on their own. The
 * page tests enter with visit(1008) and btn_enter, choose a stake, and let race() fix the winner
 * through the random seed. What the client then reports to the server is compared with what the
 * result page shows. The last test needs no client: it calls the bullrace functions directly for
 * each bull.
 */
#include <numeric>

#include "money/casino/bullrace/BullRace.h"
#include "tests/money/CasinoTest.h"

namespace {

class BullRaceTest : public CasinoTest {
  protected:
    // Bets on bull 1 in a race that the given bull wins.
    void race(int winner) {
        // Tries seeds 1, 2, 3 and so on until the first draw for a bet on bull 1 gives the wanted
        // winner.
        long seed = 0;
        do srand48(++seed);
        while (bullrace::drawWinner(1) != winner);
        // The search has used up the draw, so the same seed is set again and the bet repeats it.
        // Anything random drawn between here and the tap would change the winner.
        srand48(seed);
        tap("btn_bet");
        tick(9);
        settle();
    }
};

TEST_F(BullRaceTest, TheServerLearnsOfTheRaceAndSettlesTheStake) {
    server().answer("GameResultRequest", "GameResultResponse", R"({"gameid": 1, "reward": {"gold": 9000}})");
    visit(1008);
    tap("btn_enter");
    EXPECT_TRUE(shown("panel_1"));
    tap("bet_2");
    race(3);
    // Game 1 was lost (0). The rest is the stake, the winner and the chosen bull: 5000 on bull 1
    // while bull 3 won. The next race reports 1000, as the stake of bet_2 doesn't carry over to a
    // new bet.
    EXPECT_EQ(reported(), "1: 0, 5000:3:1");
    EXPECT_EQ(text("label_result"), "Daisy wins the race!");
    EXPECT_TRUE(shown("label_lose"));
    EXPECT_FALSE(shown("panel_win"));

    tap("bull_result/bg");
    EXPECT_TRUE(exists("bull_bets"));
    race(1);
    EXPECT_EQ(reported(), "1: 1, 1000:1:1");
    EXPECT_TRUE(shown("panel_win"));
    EXPECT_EQ(text("label_num"), "You win 9000 gold.");
    // Neither the stakes nor the 9000 in the answer move the client's own balance.
    EXPECT_EQ(player().gold, 250000);
}

TEST_F(BullRaceTest, OnlyTheRichMayBetAndOnlyWhatTheyHave) {
    visit(1008);
    player().gold = 199999;
    tap("btn_enter");
    EXPECT_FALSE(canTouch("btn_bet"));
    EXPECT_TRUE(shown("label_no_money_info"));
    tap("btn_back");
    player().gold = 200000;
    tap("btn_enter");
    EXPECT_FALSE(shown("label_no_money_info"));
    tap("bet_5");
    tap("img_4");
    EXPECT_TRUE(shown("panel_4"));
    EXPECT_FALSE(shown("panel_1"));
    // The gold falls after the page was opened, so the stake has to be compared with it again at
    // the tap.
    player().gold = 60000;
    tap("btn_bet");
    EXPECT_EQ(text("description"), "You don't have enough gold.");
    EXPECT_TRUE(exists("bull_bets"));
}

TEST_F(BullRaceTest, ARefusedResultDoesntLockThePlayerIn) {
    refuse("GameResultRequest", 1026, "ErrorResponse");
    visit(1008);
    tap("btn_enter");
    tap("btn_bet");
    tick(5);
    EXPECT_FALSE(shown("return_home_btn"));  // nobody runs away from a lost bet
    tick(4);
    settle();
    tap("return_home_btn");
    EXPECT_TRUE(modules().empty());
}

TEST(BullRaceRules, TheWinnerEndsAheadOfTheOthers) {
    for (int pick = 1; pick <= bullrace::Bulls; ++pick) {
        const auto chances = bullrace::chances(pick);
        // Choosing bull 1 lowers its chance from 55 to 47. The sum stays 100, so the other bulls
        // share those 8.
        EXPECT_EQ(chances[0], pick == 1 ? 47 : 55);
        EXPECT_EQ(std::accumulate(chances.begin(), chances.end(), 0), 100);
        // The pick is passed as the winner here. It must run the full 960, and the others stop at
        // 894 at the latest, which leaves a gap of at least 66.
        const auto runs = bullrace::drawRuns(pick, 960);
        for (int bull = 1; bull <= bullrace::Bulls; ++bull) {
            const int finish = runs[bull - 1].finish;
            if (bull == pick)
                EXPECT_EQ(finish, 960);
            else
                EXPECT_TRUE(finish >= 810 && finish <= 894) << finish;
        }
    }
}

}  // namespace
