#include <gtest/gtest.h>

#include <cstdlib>
#include <numeric>
#include <set>

#include "tasks/tv/DifferenceGame.h"
#include "tasks/tv/IdiomGame.h"

namespace {

// Candidates 1 to 4 spell the answer; 5 reads like 1.
const IdiomPuzzle Riddle{{"AAA", "BBB", "CCC", "DDD", "AAA", "EEE"}, "AAABBBCCCDDD", "A to D", 100};

struct HintCase {
    const char* name;
    std::vector<int> placed;
    std::array<const char*, 4> after;
};

TEST(IdiomGame, AHintPutsTheFirstMissingOrWrongPartRight) {
    const HintCase cases[] = {
        {"nothing placed", {}, {"AAA", "", "", ""}},
        {"the rest is missing", {5, 2}, {"AAA", "BBB", "CCC", ""}},
        {"a wrong part", {1, 6, 3}, {"AAA", "BBB", "CCC", ""}},
        {"the part sits in a later slot", {1, 6, 2, 4}, {"AAA", "BBB", "", "DDD"}},
        {"the last part", {1, 2, 3, 6}, {"AAA", "BBB", "CCC", "DDD"}},
    };
    for (const auto& [name, placed, after] : cases) {
        IdiomGame game({Riddle});
        for (const int candidate : placed) game.place(candidate);
        game.takeHint();
        for (int slot = 1; slot <= 4; ++slot) EXPECT_EQ(game.textIn(slot), after[slot - 1]) << name << slot;
    }
}

TEST(IdiomGame, TenHintsCostMoreAndMore) {
    IdiomGame game({Riddle});
    for (int hint = 1; hint <= 10; ++hint) {
        EXPECT_EQ(game.hintNumber(), hint);
        EXPECT_EQ(game.hintPrice(), 5 * hint);
        EXPECT_TRUE(game.canHint());
        game.takeHint();
        game.takeBack(1);
    }
    EXPECT_EQ(game.hintPrice(), 0);
    EXPECT_FALSE(game.canHint());
}

TEST(IdiomGame, SellsNoHintThatCanNotHelp) {
    for (const char* answer : {"", "AAA", "AAABBBCCCXXX", "BBBBBBCCCDDD"}) {
        IdiomPuzzle puzzle = Riddle;
        puzzle.answer = answer;
        EXPECT_FALSE(IdiomGame({puzzle}).canHint()) << answer;
    }
}

TEST(IdiomGame, EndsAfterTwentyPuzzlesOrTheLast) {
    for (const int sent : {3, 20, 25}) {
        IdiomGame game(std::vector<IdiomPuzzle>(sent, Riddle));
        int solved = 0;
        for (; !game.isWon(); ++solved) game.goOn();
        EXPECT_EQ(solved, std::min(sent, 20));
    }
}

TEST(DifferenceGame, OnlyAChoiceOfOnesOwnScores) {
    DifferenceGame game;
    game.answer(2, {1, 1, 1, 3, 3, 4, 4});
    EXPECT_EQ(game.score(), 1);
    game.answer(2, {1, 1, 1, 3, 3, 4, 2});
    EXPECT_EQ(game.score(), 1);
    EXPECT_EQ(game.answers()[1].votes, (std::array{3, 2, 2, 1}));
}

TEST(DifferenceGame, GoldGrowsUpToSevenPoints) {
    const int gold[] = {0, 5, 10, 25, 50, 100, 200, 400, 400, 400, 400};
    for (int score = 0; score <= 10; ++score) EXPECT_EQ(DifferenceGame::goldFor(score), gold[score]);
}

TEST(DifferenceGame, DrawsDifferentQuestions) {
    srand48(1);
    std::vector<std::string> names(12);
    for (std::size_t i = 0; i < names.size(); ++i) names[i] = std::to_string(i);
    const auto drawn = DifferenceGame::drawQuestions(names);
    EXPECT_EQ(std::set(drawn.begin(), drawn.end()).size(), 10u);
    EXPECT_EQ(DifferenceGame::drawQuestions({"1", "2"}).size(), 2u);
}

}  // namespace
