#include <gtest/gtest.h>

#include "shopping/mall/CompanyGear.h"
#include "shopping/mall/FallingPrice.h"

namespace {

TEST(FallingPriceTest, FallsWithTheTimeThatHasPassed) {
    struct Case {
        int full, secondsLeft, atFirst, after30, after60;
    };
    const Case cases[] = {
        {350000, 100, 350000, 250000, 150000},
        {350000, 50, 150000, 50000, 50000},
        {350000, 500, 350000, 250000, 150000},  // longer than planned: never dearer than usual
        {80000, 30, 80000, 0, 0},
        {350000, -5, 0, 0, 0},
        {2147483647, 0, 0, 0, 0},
    };
    for (const Case& entry : cases) {
        SCOPED_TRACE(testing::Message() << entry.full << " for " << entry.secondsLeft << " s");
        FallingPrice price(entry.full, entry.secondsLeft);
        EXPECT_EQ(price.price(), entry.atFirst);
        for (int i = 0; i < 30; ++i) price.passSecond();
        EXPECT_EQ(price.price(), entry.after30);
        for (int i = 0; i < 30; ++i) price.passSecond();
        EXPECT_EQ(price.price(), entry.after60);
    }
}

TEST(CompanyGearTest, EachBusinessHasFourLevelsOfItsOwn) {
    for (const auto& [type, first] :
         {std::pair{1, 50011}, {2, 50012}, {3, 50009}, {4, 50014}, {5, 50010}, {6, 50013}, {7, 50014}}) {
        SCOPED_TRACE(type);
        const CompanyGear gear = gearFor(type);
        for (int id = 50000; id < 50050; ++id)
            EXPECT_EQ(gear.has(id), id == first || id == first + 6 || id == first + 12 || id == first + 18)
                << id;
    }
}

}  // namespace
