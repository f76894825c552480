/*
 * Fixes the results of small helpers for text, dates, time, weighted choice and digests, and of
 * the ConfigData store that saves through engine::Settings. Tests that depend on the date first
 * set the shared GameClock, which the code under test reads, so they do not depend on the real
 * time. The ConfigData tests give the settings a temporary folder and reopen them to tell saved
 * values from those only held in memory.
 */
#include <gtest/gtest.h>

#include <cstdlib>

#include "core/data/ConfigData.h"
#include "core/data/DateUtil.h"
#include "core/data/GameClock.h"
#include "core/data/Md5.h"
#include "core/data/RandomUtil.h"
#include "core/data/StringUtil.h"
#include "engine/services/Files.h"
#include "engine/services/Settings.h"
#include "tests/support/TempFolder.h"

namespace {

// Sets the game clock to a local time in 2014. Years in std::tm count from 1900 and months from 0,
// so 114 is 2014 and January is 0. With tm_isdst at -1, mktime finds out by itself whether summer
// time applies.
void setLocalTime(int month, int day, int hour, int minute) {
    std::tm time{};
    time.tm_year = 114;
    time.tm_mon = month - 1;
    time.tm_mday = day;
    time.tm_hour = hour;
    time.tm_min = minute;
    time.tm_isdst = -1;
    GameClock::getInstance().set(static_cast<double>(std::mktime(&time)));
}

TEST(StringUtilTest, ReplacesPlaceholders) {
    struct Case {
        const char *text, *pattern, *replacement;
        int count;
        const char* result;
    };
    // The count limits the replacements: 0 makes none and -1 sets no limit.
    for (const auto& [text, pattern, replacement, count, result] : {
             Case{"{0} and {0}", "{0}", "A", 1, "A and {0}"},
             Case{"{0} and {0}", "{0}", "A", -1, "A and A"},
             Case{"{0} and {0}", "{0}", "A", 0, "{0} and {0}"},
             Case{"aaa", "aa", "a", -1, "aa"},
             Case{"a", "a", "aa", -1, "aa"},
             Case{"text", "{0}", "A", -1, "text"},
             Case{"text", "", "A", -1, "text"},
         }) {
        EXPECT_EQ(StringUtil::m_replace(text, pattern, replacement, count), result) << text;
    }
}

TEST(StringUtilTest, SplitsAtEverySeparator) {
    using Pieces = std::vector<std::string>;
    EXPECT_EQ(StringUtil::splitStr("1:2:3", ":"), (Pieces{"1", "2", "3"}));
    // Empty pieces are kept, also at the end, so positions in a record stay in step.
    EXPECT_EQ(StringUtil::splitStr("1::2:", ":"), (Pieces{"1", "", "2", ""}));
    EXPECT_EQ(StringUtil::splitStr("", ":"), Pieces{""});
    EXPECT_EQ(StringUtil::splitStr("1:2", ""), Pieces{"1:2"});
}

TEST(StringUtilTest, ConvertsNumbers) {
    EXPECT_EQ(StringUtil::getIntValue("12ab"), 12);
    EXPECT_EQ(StringUtil::getIntValue("ab"), 0);
    EXPECT_EQ(StringUtil::convertToStringW(99999), "99999");
    EXPECT_EQ(StringUtil::convertToStringW(100000), "10W");
    // From 100000 on, whole ten-thousands are shown, cut and not rounded: 109999 / 10000 gives 10.
    EXPECT_EQ(StringUtil::convertToStringW(109999), "10W");
    // Plain text order would put "10" first.
    EXPECT_TRUE(StringUtil::less_string("9", "10"));
}

TEST(DateUtilTest, WritesDurations) {
    EXPECT_EQ(DateUtil::minuteAndSecond(9), "0:09");
    EXPECT_EQ(DateUtil::minuteAndSecond(75), "1:15");
    EXPECT_EQ(DateUtil::minuteAndSecond(3600), "60:00");
    EXPECT_EQ(DateUtil::secondToDay(-1), 0);
    // A started day counts in full, but exactly two days remain 2.
    EXPECT_EQ(DateUtil::secondToDay(1), 1);
    EXPECT_EQ(DateUtil::secondToDay(2 * 86400), 2);
}

TEST(DateUtilTest, KnowsTheOpeningHours) {
    struct Case {
        int window, hour, minute;
        bool open;
    };
    // Both limits are part of a window: 13:30 is still open, 13:31 is not. An unknown window is
    // closed.
    for (const auto& [window, hour, minute, open] : {
             Case{0, 11, 29, false},
             Case{0, 11, 30, true},
             Case{0, 13, 30, true},
             Case{0, 13, 31, false},
             Case{1, 20, 0, true},
             Case{2, 0, 0, true},
             Case{2, 23, 59, true},
             Case{3, 8, 59, false},
             Case{3, 16, 0, true},
             Case{4, 0, 0, true},
             Case{4, 0, 1, false},
             Case{-1, 12, 0, false},
         }) {
        setLocalTime(3, 4, hour, minute);
        EXPECT_EQ(DateUtil::isOnTime(window), open) << window << " at " << hour << ":" << minute;
    }
}

TEST(GameClockTest, MovesOnByFractions) {
    GameClock clock;
    clock.set(1000);
    // Six steps of 0.25 make 1.5 seconds, read as 1001. A clock that dropped the fraction at each
    // step would stay at 1000.
    for (int frame = 0; frame < 6; ++frame) clock.advance(0.25);
    EXPECT_EQ(clock.now(GameClock::NT_TIMESTAMP), 1001);
    EXPECT_EQ(clock.now(static_cast<GameClock::NetTime>(8)), 0);
}

TEST(RandomUtilTest, GivesTheFirstEntryTheTopOfTheRange) {
    for (long seed = 0; seed < 20; ++seed) {
        srand48(seed);
        // The rates add up to 4, so the draw is 0 to 3. The first entry, of rate 1, gets 3 and the
        // second 0 to 2. Seeding again lets generate() draw the same number, provided its first
        // draw makes the choice.
        const int expected = lrand48() % 4 == 3 ? 7 : 9;
        srand48(seed);
        RandomUtil::addRandomData({.id = 7, .rate = 1});
        RandomUtil::addRandomData({.id = 9, .rate = 3});
        EXPECT_EQ(RandomUtil::generate(), expected);
    }
    // Each generate() uses up the entries, so nothing is left to choose from.
    EXPECT_EQ(RandomUtil::generate(), 0);
}

TEST(Md5Test, DigestsTheFirst512Bytes) {
    EXPECT_EQ(str2Md5("abc"), "900150983cd24fb0d6963f7d28e17f72");
    // Text counts only up to its first zero byte.
    EXPECT_EQ(str2Md5(std::string("abc\0def", 7)), str2Md5("abc"));
    EXPECT_EQ(str2Md5(std::string(600, 'a')), str2Md5(std::string(512, 'a')));
    // The 512th byte still counts; those after it do not.
    EXPECT_NE(str2Md5(std::string(511, 'a')), str2Md5(std::string(512, 'a')));
}

class ConfigDataTest : public testing::Test {
  protected:
    void SetUp() override {
        // The path must be set before the settings are opened, so that each test starts from an
        // empty folder.
        engine::Files::instance().setWritablePath(folder_ / "");
        engine::Settings::instance().open();
    }
    const TempFolder folder_;
    ConfigData& data_ = ConfigData::getInstance();
};

TEST_F(ConfigDataTest, RemembersSuppressedPrompts) {
    EXPECT_EQ(data_.getPromptStatus("xa"), 1);
    // The repeated "xa" is stored once, and "a" adds nothing because the stored text already
    // contains it.
    for (const auto* key : {"xa", "b", "xa", "a"}) data_.savePromptStatus(key);
    engine::Settings::instance().open();
    EXPECT_EQ(engine::Settings::instance().getString("prompt_config_status"), "xa|b|");
    EXPECT_EQ(data_.getPromptStatus("xa"), 0);
    EXPECT_EQ(data_.getPromptStatus("c"), 1);
    data_.setNotAllTips();
    EXPECT_EQ(data_.getPromptStatus("c"), 0);
    // Showing all tips also forgets the prompts suppressed one by one.
    data_.setAllTips();
    EXPECT_EQ(data_.getPromptStatus("xa"), 1);
}

TEST_F(ConfigDataTest, KnowsTheDayOfTheLastWage) {
    setLocalTime(1, 5, 23, 59);
    EXPECT_EQ(data_.whetherReceivingSpouseWage(), 0);
    data_.setSpouseWageState();
    // The stored day matches the std::tm fields 114, 0 and 5 written one after the other.
    EXPECT_EQ(engine::Settings::instance().getString("spouse_wage_config_status"), "11405");
    EXPECT_EQ(data_.whetherReceivingSpouseWage(), 1);
    // One minute after 23:59 a new day begins, so the wage is open again.
    GameClock::getInstance().advance(60);
    EXPECT_EQ(data_.whetherReceivingSpouseWage(), 0);
}

TEST_F(ConfigDataTest, KeepsTextsForItsCallers) {
    EXPECT_EQ(data_.getConfigBuffer("story"), "");
    data_.setConfigBuffer("story", "{\"page\": 2}\n");
    engine::Settings::instance().open();
    EXPECT_EQ(data_.getConfigBuffer("story"), "{\"page\": 2}\n");
}

}  // namespace
