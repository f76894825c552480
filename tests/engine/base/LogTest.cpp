#include <gtest/gtest.h>

#include <thread>

#include "engine/base/Log.h"

namespace engine {
namespace {

TEST(Log, KeepsTheNewestLinesOfAllThreads) {
    takeLog();
    log("%s is %d", "one", 1);
    assertion("100%s sure");
    EXPECT_EQ(takeLog(), (std::vector<std::string>{"one is 1", "100%s sure"}));

    const auto write = [] {
        for (int i = 0; i < 6000; ++i) log("%d", i);
    };
    std::thread other(write);
    write();
    other.join();
    log("last");
    const auto lines = takeLog();
    EXPECT_EQ(lines.size(), 10'000u);
    EXPECT_EQ(lines.back(), "last");
    EXPECT_TRUE(takeLog().empty());
}

}  // namespace
}  // namespace engine
