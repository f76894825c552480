/*
 * Checks the text that CItem builds for a crystal's bonuses, and that an item takes over the
 * fields of the server's goods.
 */
#include "core/data/ConfigManager.h"
#include "core/model/CItem.h"
#include "tests/core/model/ModelTest.h"

namespace {

using ItemTest = ModelTest;

TEST_F(ItemTest, DescribesTheBonusesOfACrystal) {
    writeTexts(R"({"CRYSTALL_NO_DESCRIPTION_NOW_LEVEL_BODY":"No bonus"})");
    writeTable(Res::DATA_CRYSTAL_EFFECT_INFO_JSON,
               R"({"expAddition":{"info":"Experience +%d%%"},"wealthAddition":{"info":"Gold +%d %s%n"},
                   "useAttack":{"info":"Attack +%d"}})");
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_CRYSTAL_EFFECT_INFO_JSON);

    CItem crystal;
    EXPECT_EQ(crystal.getCrystalAdditionDescription(table), "No bonus\r\n");
    crystal.repairAddition = 4;  // no text in the table
    // Only bonuses above zero get a line, so the general text remains.
    crystal.useAttack = -1;
    EXPECT_EQ(crystal.getCrystalAdditionDescription(table), "No bonus\r\n");
    crystal.useAttack = 3;
    crystal.expAddition = 5;
    // The lines do not follow the order of assignment: attack was set first but comes second. The
    // doubled percent sign in the table prints as one.
    EXPECT_EQ(crystal.getCrystalAdditionDescription(table), "Experience +5%\r\nAttack +3\r\n");
    crystal.wealthAddition = 2;  // its text asks for more than there is
    // The pattern is data from a file, and only one number is there to fill it. Its %s and %n must
    // not reach a printf-like call without arguments, so only the start of the line is fixed here.
    EXPECT_TRUE(crystal.getCrystalAdditionDescription(table).starts_with("Gold +2 "));
}

TEST_F(ItemTest, IsBuiltFromTheServersGoods) {
    proto::Goods goods;
    goods.set_id("g1");
    goods.set_itemid(7);
    goods.set_slot(2);
    goods.set_hole(1);
    goods.set_needglamour(40);
    const CItem item(goods);
    EXPECT_EQ(item.id, "g1");
    EXPECT_EQ(item.itemId, 7);
    EXPECT_EQ(item.slot, 2);
    EXPECT_EQ(item.hole, 1);
    EXPECT_EQ(item.needGlamour, 40);
}

}  // namespace
