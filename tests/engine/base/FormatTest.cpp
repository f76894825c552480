#include <gtest/gtest.h>

#include "engine/base/Format.h"

namespace engine {
namespace {

TEST(Format, FillsTextsHoweverWrongTheyAre) {
    const struct {
        std::string result, expected;
    } cases[] = {
        {formatText("Level %d of %s", 3, "ten"), "Level 3 of ten"},
        {formatText("%02d:%02d %.1f%%", 5, 123, 2.25), "05:123 2.2%"},
        {formatText("%03d|%3d", -5, 5), "-05|  5"},
        {formatText("{1} owes {0}", 5, "Ann"), "Ann owes 5"},
        {formatText("%d and %s left"), " and  left"},
        {formatText("{0}{7}", "x"), "x"},
        {formatText("plain", 1, 2), "plain"},
        {formatText("%s %s", 5, 1.5), "5 1.5"},
        {formatText("%d %.2f %d", "12 apples", "0.5", 1e300), "12 0.50 9200000000000000000"},
        {formatText("50% off, {sic} %n %", 1), "50% off, {sic} %n %"},
        {formatText("%s", "%s%d{0}"), "%s%d{0}"},
        {formatText("%.99999999999f", 0.0).substr(0, 3), "0.0"},
    };
    for (const auto& [result, expected] : cases) EXPECT_EQ(result, expected);
    EXPECT_LT(formatText("%0999999999999d", 1).size(), 100u);
}

}  // namespace
}  // namespace engine
