/*
 * Checks how DataUtil turns a fight message into the FightResultData that is shown. The main rule
 * is that the selected player appears as "our" side, whichever side the server put them on. The
 * fixture builds the same message each time, so differences between two results come from the
 * selected player alone.
 */
#include "core/model/DataUtil.h"
#include "core/model/FightResultData.h"
#include "tests/core/model/ModelTest.h"

namespace {

class DataUtilTest : public ModelTest {
  protected:
    // Ann (attack 10) against Bob (attack 20).
    static FightResultData fight() {
        proto::FightResultSMData message;
        message.mutable_ourinfo()->set_name("Ann");
        message.mutable_ourinfo()->set_attackpower(10);
        message.mutable_enemyinfo()->set_name("Bob");
        message.mutable_enemyinfo()->set_attackpower(20);
        auto* stage = message.add_process();
        auto* spell = stage->add_spells();
        spell->set_name("Ann");
        spell->add_spellid(4);
        auto* bout = stage->add_bout();
        // The numbers travel as text: the name holds a side's attack and the value its defence.
        bout->mutable_ourattack()->set_name("1");
        bout->mutable_ourattack()->set_value("2");
        bout->mutable_enemyattack()->set_name("3");
        // Text that is no number is read as 0, which shows below as Bob's defence.
        bout->mutable_enemyattack()->set_value("many");
        // A stage without bouts must still appear in the result, so that the stages keep their
        // count.
        message.add_process();
        FightResultData result;
        DataUtil::parseFightResultData(&result, &message);
        return result;
    }
};

TEST_F(DataUtilTest, ShowsTheFightFromThePlayersSide) {
    selectPlayer("p1", "Ann");
    // The player must be selected before this call, since the conversion compares names with the
    // current player.
    const FightResultData asSent = fight();
    EXPECT_EQ(asSent.ourName, "Ann");
    EXPECT_EQ(asSent.enemyAttackPower, 20);
    ASSERT_EQ(asSent.processes.size(), 2u);
    EXPECT_EQ(asSent.processes[0].spells[0].spellid, std::vector<int>{4});
    EXPECT_EQ(asSent.processes[0].bouts[0].ourAttack, 1);
    EXPECT_EQ(asSent.processes[0].bouts[0].enemyAttack, 3);
    EXPECT_EQ(asSent.processes[0].bouts[0].enemyDefense, 0);
    EXPECT_TRUE(asSent.processes[1].bouts.empty());

    selectPlayer("p2", "Bob");
    const FightResultData swapped = fight();
    EXPECT_EQ(swapped.ourName, "Bob");
    EXPECT_EQ(swapped.ourAttackPower, 20);
    EXPECT_EQ(swapped.enemyName, "Ann");
    // Swapping moves both numbers of a bout: Bob's attack 3 becomes ours, while Ann's 1 and 2
    // become the enemy's attack and defence.
    EXPECT_EQ(swapped.processes[0].bouts[0].ourAttack, 3);
    EXPECT_EQ(swapped.processes[0].bouts[0].enemyAttack, 1);
    EXPECT_EQ(swapped.processes[0].bouts[0].enemyDefense, 2);
}

TEST_F(DataUtilTest, CopiesRewardAndLosses) {
    // A message with neither reward nor losses must leave usable defaults, among them a
    // fightDocKey of 1.
    proto::FightResultSMData message;
    FightResultData empty;
    DataUtil::parseFightResultData(&empty, &message);
    EXPECT_EQ(empty.gold, 0);
    EXPECT_TRUE(empty.items.empty());
    EXPECT_EQ(empty.fightDocKey, 1);

    // Reward and losses are separate submessages but end up side by side in one flat result.
    auto* reward = message.mutable_reward();
    reward->set_gold(9);
    reward->set_defendvalue(3);
    reward->add_items()->set_name("50003");
    message.mutable_wastage()->set_robgold(8);
    message.mutable_wastage()->add_attr()->set_value("2");
    FightResultData result;
    DataUtil::parseFightResultData(&result, &message);
    EXPECT_EQ(result.gold, 9);
    EXPECT_EQ(result.defendValue, 3);
    EXPECT_EQ(result.items.at(0).name, "50003");
    EXPECT_EQ(result.robGold, 8);
    EXPECT_EQ(result.attr.at(0).value, "2");
}

}  // namespace
