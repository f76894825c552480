/*
 * Plays the escape game to its end, won, lost or refused by the server, by finding the keys the
 * way a player would. begin() leads from the entry to the first door, rightKey() compares the rows
 * of each key with the picture, and openDoor() taps the match and waits for the next door. Time
 * passes only through tick(), so the waits in these helpers count towards the length of the chase.
 * The last test checks the drawing of the doors without a client.
 */
#include <set>

#include "engine/ui/Lists.h"
#include "money/casino/escape/EscapeDoors.h"
#include "tests/money/CasinoTest.h"

namespace {

class EscapeGameTest : public CasinoTest {
  protected:
    void begin() {
        visit(1001);
        tap("btn_enter");
        settle();
        tap("treasureBtn2");
        tick(2.1f);
    }
    // The column that is missing in a row of a key or of the picture, or 4.
    static int gap(const engine::Node& key, int row) {
        // The columns are looked at from the left, so the result is also the number of visible
        // pieces before the first hole.
        for (int column = 0; column < 4; ++column)
            if (!key.find("rules" + std::to_string(row) + "_" + std::to_string(column))->visible)
                return column;
        return 4;
    }
    // Compares the keys with the picture, as a player does.
    int rightKey() {
        const auto keys = find<engine::ListView>("keyListView");
        const auto picture = find("right_key_img");
        for (int key = 0; key < keys->itemCount(); ++key) {
            bool fits = true;
            // Key and picture must complete each other to four. A picture row with its gap at 1
            // needs a key with its gap at 3, and a full picture row (4) needs a key whose first
            // piece is hidden (0).
            for (int row = 1; row <= 12; ++row)
                fits = fits && gap(*keys->item(key), row) == 4 - gap(*picture, row);
            if (fits) return key;
        }
        // Reports the failure, but the caller goes on and taps the first key.
        ADD_FAILURE() << "no key fits";
        return 0;
    }
    static std::string item(int key) { return "keyListView/[" + std::to_string(key) + "]"; }
    void openDoor() {
        tap(item(rightKey()));
        tick(3.1f);
    }
};

TEST_F(EscapeGameTest, WhoFindsAllKeysGetsAway) {
    server().answer("GameResultRequest", "GameResultResponse",
                    R"({"gameid": 3, "reward": {"gold": 700, "prizeCode": 20, "diamond": 2}})");
    begin();
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::PlayedTheEscapeGame});
    for (int door = 1; door <= 5; ++door) {
        // Door 1 has two keys, door 5 has ten.
        EXPECT_EQ(rows("keyListView"), 2 * door);
        openDoor();
    }
    settle();
    EXPECT_EQ(reported(), "3: 1, 5");
    EXPECT_EQ(text("success_lable1"), "Gold: 700");
    EXPECT_EQ(text("success_lable2"), "Prize points: 20");
    EXPECT_EQ(text("success_diamond"), "Diamonds: 2");
    tap("successResultPanel");
    EXPECT_TRUE(exists("escape_entry"));
}

TEST_F(EscapeGameTest, AWrongKeyCostsOnlyTime) {
    begin();
    const int right = rightKey();
    // The first door has keys 0 and 1, so this is the other one.
    tap(item(1 - right));
    tick(3.1f);
    // Still two keys: the same door waits for another try, as the second door would show four.
    EXPECT_EQ(rows("keyListView"), 2);
    openDoor();
    EXPECT_EQ(rows("keyListView"), 4);
}

TEST_F(EscapeGameTest, TheChaseEndsAfter55Seconds) {
    giveNoReward(3);
    begin();
    openDoor();
    openDoor();
    // begin() took 2.1 seconds and the doors 3.1 each, so this reaches 54.3 seconds. The next
    // second passes 55.
    tick(46);
    EXPECT_EQ(asked("GameResultRequest"), 0u);
    tick(1);
    settle();
    EXPECT_EQ(reported(), "3: 0, 2");
    EXPECT_TRUE(shown("failed_lable1"));
    EXPECT_FALSE(shown("failed_lable2"));
    // The end must be reported once, even when time runs on.
    tick(5);
    EXPECT_EQ(asked("GameResultRequest"), 1u);
}

TEST_F(EscapeGameTest, ARefusedResultEndsTheGameAllTheSame) {
    refuse("GameResultRequest", 1026, "ErrorResponse");
    begin();
    // Well past 55 seconds, so the game ends without a door opened.
    tick(60);
    settle();
    EXPECT_FALSE(canTouch("keyListView"));
    EXPECT_FALSE(canTouch("escapeDoorImg1"));
    tap("return_home_btn");
    EXPECT_TRUE(modules().empty());
}

TEST(EscapeRules, NarrowRowsHaveFewerGaps) {
    // A fixed seed makes the drawn doors the same in each run.
    srand48(1);
    std::set<int> rightKeys;
    for (int number = 1; number <= escape::Doors; ++number) {
        const escape::Door door = escape::drawDoor(number);
        ASSERT_EQ(door.keys.size(), 2u * number);
        EXPECT_LT(door.rightKey, 2 * number);
        rightKeys.insert(door.rightKey);
        // The first two rows are narrow, with values up to 2; the others go up to 4.
        for (const auto& key : door.keys)
            for (int row = 0; row < escape::Rows; ++row) EXPECT_LE(key[row], row < 2 ? 2 : 4);
    }
    // The right key must not sit at the same place behind all doors.
    EXPECT_GT(rightKeys.size(), 1u);
}

}  // namespace
