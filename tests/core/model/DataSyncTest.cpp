/*
 * Checks how messages from the server change the selected player. A test selects a player, posts a
 * protobuf message under its net code as the network would, and reads the player's fields as soon
 * as the post returns. Some messages also trigger a notification for the screens, and armour
 * messages are completed from data tables and texts that the test writes first.
 */
#include "Armor.pb.h"
#include "Reward.pb.h"
#include "core/constants/NetCode.h"
#include "tests/core/model/ModelTest.h"

namespace {

using DataSyncTest = ModelTest;

TEST_F(DataSyncTest, AppliesAttributesInTheirOrder) {
    const auto player = selectPlayer("p1");
    proto::UpdateAttrResponseData message;
    message.set_id("p1");
    for (const char* value : {"5", "6"}) {
        auto* attr = message.add_attr();
        // Values arrive as text and are applied one after another, so of the two entries for gold
        // the later one, 6, stays.
        attr->set_name("gold");
        attr->set_value(value);
    }
    push(NetCode::S_CHARACTER_UPDATE_ATTR, message);
    EXPECT_EQ(player->gold, 6);
    // A message for another character must leave the selected player alone.
    message.set_id("p2");
    message.mutable_attr(1)->set_value("7");
    push(NetCode::S_CHARACTER_UPDATE_ATTR, message);
    EXPECT_EQ(player->gold, 6);
}

TEST_F(DataSyncTest, AddsAndRemovesBuffs) {
    const auto player = selectPlayer("p1");
    proto::AddBuffResponseData added;
    added.set_id("nobody");
    added.mutable_buff()->set_spellid("29");
    added.mutable_buff()->set_itemid("i1");
    push(NetCode::S_CHARACTER_ADD_BUFF, added);
    EXPECT_TRUE(player->buffs.empty());
    added.set_id("p1");
    push(NetCode::S_CHARACTER_ADD_BUFF, added);
    // The same buff may be held twice; adding does not merge.
    push(NetCode::S_CHARACTER_ADD_BUFF, added);

    proto::DelBuffResponseData removed;
    removed.set_id("p1");
    removed.set_buffid("29");
    // Spell and item must both match, so this removes nothing. With "i1" one message takes away
    // one of the two equal buffs.
    removed.set_itemid("i2");
    push(NetCode::S_CHARACTER_DEL_BUFF, removed);
    EXPECT_EQ(player->buffs.size(), 2u);
    removed.set_itemid("i1");
    push(NetCode::S_CHARACTER_DEL_BUFF, removed);
    EXPECT_EQ(player->buffs.size(), 1u);
    EXPECT_TRUE(player->hasBuff("29", "i1"));
}

TEST_F(DataSyncTest, IgnoresMessagesOfAnotherKind) {
    const auto player = selectPlayer("p1");
    // Three posts under the right code but with the wrong content: no object, a wrapper without a
    // message, and a message of another type. The handler has to check each before it reads a
    // buff.
    engine::NotificationCenter::instance().post(NetCode::S_CHARACTER_ADD_BUFF);
    MessageWrapper unknown;
    engine::NotificationCenter::instance().post(NetCode::S_CHARACTER_ADD_BUFF, &unknown);
    push(NetCode::S_CHARACTER_ADD_BUFF, proto::DelBuffResponseData());
    EXPECT_TRUE(player->buffs.empty());
}

TEST_F(DataSyncTest, UpdatesRewardsInPlaceAndTellsTheScreens) {
    const auto player = selectPlayer("p1");
    const auto screen = std::make_shared<CRewardInfo>();
    engine::NotificationCenter::instance().add(screen, NetCode::G_UPDATE_REWARD_INFO,
                                               [&](engine::AnyRef object) {
                                                   const auto* info = object.as<CRewardInfo>();
                                                   ASSERT_TRUE(info);
                                                   // This screen deletes the reward from the player
                                                   // while being notified, then still reads info. The
                                                   // sender must therefore pass a copy and not a
                                                   // reference into rewardInfos, which the deletion
                                                   // would leave dangling.
                                                   if (info->ok)
                                                       player->deleteRewardInfo(info->type, info->id);
                                                   *screen = *info;
                                               });
    proto::RewardInfoSMData message;
    message.set_type(1);
    message.set_id(3);
    message.set_condition(60);
    push(NetCode::S_REWARD_INFO_SM, message);
    EXPECT_EQ(screen->condition, 60);
    ASSERT_EQ(player->rewardInfos.size(), 1u);

    // Type and id name the reward, so the existing entry is overwritten. An absent condition reads
    // as 0 and must replace the old 60.
    message.clear_condition();
    push(NetCode::S_REWARD_INFO_SM, message);
    ASSERT_EQ(player->rewardInfos.size(), 1u);
    EXPECT_EQ(player->rewardInfos[0].condition, 0);

    message.set_ok(true);
    push(NetCode::S_REWARD_INFO_SM, message);
    // Removed by the screen's handler above, not by the message itself.
    EXPECT_TRUE(player->rewardInfos.empty());
    EXPECT_EQ(screen->id, 3);
}

TEST_F(DataSyncTest, FillsTheArmourFromTheTables) {
    writeTable(Res::DATA_ARMOR_UPGRADE_JSON,
               R"({"0":{"1":{"exp":10},"2":{"exp":20},"3":{"exp":30},"4":{"exp":40}}})");
    writeTable(Res::DATA_ITEM_JSON, R"({"7":{"name":"Lance"},"50":{"name":"Ruby","description":"red"}})");
    writeTable(Res::DATA_ITEM_SKILL_JSON, R"({"7":{"type":2,"slot_count":3,"intensify_count":9}})");
    writeTable(Res::DATA_FIGHT_SKILL_JSON, R"({"4":{"name":"Arc","title":"A","need_morale":8}})");
    writeTexts(R"({"WEAPON_TYPE_SET_WEAPONS":"Set","PERSONAL_SHOCK_MODULE":"Shock",
                   "WEAPON_TYPE_STANDARD_WEAPON":"Plain"})");

    const auto player = selectPlayer("p1");
    proto::ArmorEntityResponseData message;
    auto* armor = message.mutable_armor();
    armor->set_level(3);
    armor->set_magneticdefend(77);
    armor->set_wealthaddition(6);
    auto* electric = armor->mutable_electric();
    electric->set_equipitemid(7);
    electric->set_hole(2);
    electric->set_defendaddition(5);
    electric->add_spell()->set_spellid(4);
    // The skill table has no row for 5. The spell is still listed, with an empty name.
    electric->add_spell()->set_spellid(5);
    electric->add_item()->set_itemid(50);
    electric->mutable_item(0)->set_useattack(11);
    armor->mutable_magnetic()->set_equipitemid(8);
    // Tables and texts must be in place by now, because they are merged in while the message is
    // handled.
    push(NetCode::S_ARMOR_ENTITY_RES, message);

    const CArmorEntity& info = player->armorInfo;
    // The experience of all levels up to the armour's level 3 is summed: 10 + 20 + 30 = 60. The 40
    // of level 4 is left out.
    EXPECT_EQ(info.upgradeExp, 60);
    EXPECT_EQ(info.magneticDefend, 77);
    EXPECT_EQ(info.wealthAddition, 6);
    EXPECT_EQ(info.electric.name, "Lance");
    // Type 2 in the skill table selects the text for set weapons.
    EXPECT_EQ(info.electric.typeName, "Set");
    // The 3 slots from the table plus the 2 holes from the message.
    EXPECT_EQ(info.electric.slotCount, 5);
    EXPECT_EQ(info.electric.intensifyMax, 9);
    EXPECT_EQ(info.electric.defendAddition, 5);
    EXPECT_EQ(info.electric.partName, "Shock");
    EXPECT_EQ(info.electric.partType, 1);
    ASSERT_EQ(info.electric.spells.size(), 2u);
    EXPECT_EQ(info.electric.spells[0].needMorale, 8);
    EXPECT_EQ(info.electric.spells[1].name, "");
    ASSERT_EQ(info.electric.items.size(), 1u);
    // Name and description come from the item table, the attack bonus from the message.
    EXPECT_EQ(info.electric.items[0].name, "Ruby");
    EXPECT_EQ(info.electric.items[0].description, "red");
    EXPECT_EQ(info.electric.items[0].useAttack, 11);
    // "Plain" was loaded above, so a fall-back to the standard weapon's text would show here.
    EXPECT_EQ(info.magnetic.typeName, "");  // no row in the tables
    EXPECT_EQ(info.magnetic.slotCount, 0);
    // The message has no strength part, so its number comes from its place in the armour and not
    // from the server.
    EXPECT_EQ(info.strength.partType, 3);
}

}  // namespace
