#include "core/constants/NetCode.h"
#include "core/data/ConfigManager.h"
#include "core/model/CNpc.h"
#include "tests/core/model/ModelTest.h"

namespace {

using PlayerTest = ModelTest;

TEST_F(PlayerTest, IsBuiltFromTheServersRecord) {
    proto::Player message;
    message.set_id("p1");
    message.set_gold(70);
    message.set_awareness("12");
    message.set_communicate_attr_max(9);
    message.set_area(proto::west);
    message.set_gender(1);
    message.set_guideid(4);
    message.set_vipmoney(30);
    message.set_assnfightgold(500);

    const CPlayer player(message);
    EXPECT_EQ(player.id, "p1");
    EXPECT_EQ(player.gold, 70);
    EXPECT_EQ(player.getSkillValue(1), 12);
    EXPECT_EQ(player.communicate_attr_max, 9);
    EXPECT_EQ(player.area, 3);
    EXPECT_EQ(player.gender, 1);
    EXPECT_EQ(player.guideId, 4);
    EXPECT_EQ(player.vipMoney, 30);
    EXPECT_EQ(player.assnFightGold, 0);
}

TEST_F(PlayerTest, TakesOverAttributesByTheServersNames) {
    const auto player = selectPlayer("p1");
    player->updateAttr("assnFightGold", "500");
    player->updateAttr("work", "e7");
    player->updateAttr("glamour", "31");
    player->updateAttr("gender", "1");
    player->updateAttr("id", "p2");
    player->updateAttr("gold", "none");
    EXPECT_EQ(player->assnFightGold, 500);
    EXPECT_EQ(player->work, "e7");
    EXPECT_EQ(player->getSkillValue(5), 31);
    EXPECT_EQ(player->gender, 0);
    EXPECT_EQ(player->id, "p1");
    EXPECT_EQ(player->gold, 0);
    player->updateAttr("m_gender", "1");
    EXPECT_EQ(player->gender, 1);
}

TEST_F(PlayerTest, AnnouncesRisesOfLevels) {
    const auto player = selectPlayer("p1");
    const PostCounter level(NetCode::G_NET_LEVEL_UP), armor(NetCode::G_ARMOR_LEVEL_UP);
    player->updateAttr("level", "12");
    EXPECT_EQ(player->level, 12);
    EXPECT_EQ(level.count(), 1);
    EXPECT_EQ(armor.count(), 0);
    player->updateAttr("IsArmorLevel", "3");
    EXPECT_EQ(level.count(), 1);
    EXPECT_EQ(armor.count(), 1);
}

TEST_F(PlayerTest, KnowsAttributesByTheirType) {
    const auto player = selectPlayer("p1");
    player->awareness_attr = 1;
    player->communicate_attr = 6;
    const std::pair<int, int> cases[] = {{0, 0}, {1, 1}, {6, 6}, {7, 0}, {-1, 0}};
    for (const auto& [type, value] : cases) EXPECT_EQ(player->getAttrValue(type), value) << type;
    EXPECT_EQ(player->getSkillValue(7), 0);
}

TEST_F(PlayerTest, HasAnEnterpriseOrWork) {
    struct Case {
        const char* id;
        bool enterprise, work;
    };
    const auto player = selectPlayer("p1");
    for (const auto& [id, enterprise, work] :
         {Case{"", false, false}, {"0", false, false}, {"-1", false, true}, {"15", true, true}}) {
        player->enterprise = player->work = id;
        EXPECT_EQ(player->hasEnterprise(), enterprise) << id;
        EXPECT_EQ(player->hasWork(), work) << id;
    }
}

TEST_F(PlayerTest, CreditLevelEndsBelowItsThreshold) {
    EXPECT_EQ(CPlayer::getCreditLevelInfo(5).level, 0);
    writeTable(Res::DATA_CREDIT_LEVEL_JSON,
               R"({"1":{"level":1,"credit":100},"2":{"level":2,"credit":300},"3":{"level":3,"credit":600}})");
    const std::pair<int, int> cases[] = {{99, 1}, {100, 2}, {599, 3}, {5000, 3}};
    for (const auto& [credit, level] : cases)
        EXPECT_EQ(CPlayer::getCreditLevelInfo(credit).level, level) << credit;
}

TEST_F(PlayerTest, RelationshipIsTheFirstLevelThatReachesTheHeat) {
    writeTable(
        Res::DATA_SOCIAL_LEVEL_JSON,
        R"({"1":{"id":1,"type":"stranger","social_max":10},"2":{"id":2,"type":"friend","social_max":50},
                   "10":{"id":10,"type":"partner","social_max":900}})");
    proto::Npc message;
    message.set_id("Npc:1");
    auto* heat = message.add_friends();
    heat->set_name("p1");
    heat->set_value("11");
    CNpc npc(message);

    const auto player = selectPlayer("p1");
    const RelationshipInfo info = player->getRelationship(npc);
    EXPECT_EQ(info.type, "friend");
    EXPECT_EQ(info.heat, 11);
    EXPECT_EQ(info.socialMax, 50);

    npc.updateAttr(":Player:p1", "1000");
    npc.updateAttr(":Player:p2", "5");
    EXPECT_EQ(npc.friendHeats.size(), 1u);
    EXPECT_EQ(player->getRelationship(npc).level, 10);
    EXPECT_EQ(selectPlayer("p2")->getRelationship(npc).level, 0);
}

TEST_F(PlayerTest, SkillRowIsTheFirstAboveTheSkillByNumber) {
    writeTable(Res::DATA_SKILL_JSON, R"({"10":{"type":2,"score_max":0},"9":{"type":2,"score_max":80},
                                         "2":{"type":2,"score_max":40},"1":{"type":1,"score_max":99}})");
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_SKILL_JSON);
    const auto player = selectPlayer("p1");
    const std::pair<const char*, int> cases[] = {{"39", 40}, {"40", 80}, {"80", 0}};
    for (const auto& [skill, scoreMax] : cases) {
        player->logic = skill;
        const QVJson row = player->getSKillConfig(table, 2);
        ASSERT_TRUE(row) << skill;
        EXPECT_EQ(row.getItemIntValue("score_max"), scoreMax) << skill;
    }
    EXPECT_FALSE(player->getSKillConfig(table, 3));
    EXPECT_FALSE(player->getSKillConfig({}, 2));
}

TEST_F(PlayerTest, KeepsTwentyChatLinesEachWay) {
    const auto player = selectPlayer("p1");
    player->addMsgInfo({"p2", "p1", "hello", ""});
    for (int i = 0; i < 21; ++i) player->addMsgInfo({"p1", "p2", std::to_string(i), ""});
    ASSERT_EQ(player->messages.size(), 21u);
    EXPECT_EQ(player->messages[0].text, "hello");
    EXPECT_EQ(player->messages[1].text, "1");
}

TEST_F(PlayerTest, RobotRisesWithTheExperienceOfAllItsLevels) {
    writeTable(Res::DATA_ARMOR_UPGRADE_JSON,
               R"({"0":{"1":{"exp":2000000000},"2":{"exp":2000000000},"3":{"exp":1}}})");
    const auto player = selectPlayer("p1");
    player->armorInfo.level = 1;
    player->armorInfo.exp = 2000000000;
    EXPECT_TRUE(player->hasRobotUpEvent());
    player->armorInfo.level = 2;  // the sum is beyond an int
    EXPECT_FALSE(player->hasRobotUpEvent());
    player->armorInfo.level = 100;
    player->armorInfo.exp = 2147483647;
    EXPECT_FALSE(player->hasRobotUpEvent());
}

}  // namespace
