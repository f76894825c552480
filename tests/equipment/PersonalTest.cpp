#include <limits>
#include <map>

#include "Armor.pb.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "engine/services/Recorder.h"
#include "engine/ui/Widgets.h"
#include "equipment/personal/AttributeRules.h"
#include "equipment/personal/CPersonalModuleFacade.h"
#include "equipment/personal/RobotRules.h"
#include "tests/support/GameTest.h"

namespace {

class PersonalTest : public GameTest {
  protected:
    void open(PersonalStart::Page page, const std::string& fields = "gold: 100") {
        signIn(fields);
        start(ModuleId::Personal, page);
    }
    // With the robot of the development server, changed as given.
    void openRobot(const std::function<void(CArmorEntity&)>& change = {},
                   PersonalStart::Page page = PersonalStart::Robot,
                   const std::string& fields = "level: 9 diamond: 100") {
        signIn(fields);
        proto::ArmorEntity message;
        message.set_level(3);
        message.set_exp(500);
        message.set_attackpower(160);
        message.set_useattack(40);
        message.set_moralepower(90);
        message.set_defendpower(20);
        message.set_magneticattack(80);
        message.set_magneticdefend(8);
        arm(*message.mutable_magnetic(), "m", 61001, 110);
        arm(*message.mutable_strength(), "s", 61007, 105);
        arm(*message.mutable_electric(), "e", 61008, 100);
        robot() = CArmorEntity(message);
        if (change) change(robot());
        start(ModuleId::Personal, page);
    }
    static void arm(proto::ArmorChildEntity& part, const char* id, int item, int attack) {
        part.set_equipid(id);
        part.set_equipitemid(item);
        part.set_attackintensify(attack);
        part.set_useattack(20);
    }
    static CArmorEntity& robot() { return player().armorInfo; }
    // A request succeeds, and the robot's message follows the success.
    void answerLate(const std::string& request, int id, const std::string& robot) {
        server().answer(request, [=](const host::Request&) -> host::Answer {
            return std::vector<host::Reply>{
                host::Reply("ServerResponse", R"({"proto": )" + std::to_string(id) + "}"),
                host::Reply("ArmorEntityResponse", R"({"armor": )" + robot + "}")};
        });
    }
    static CWeaponItem crystal(const char* id, int item, int gold) {
        CWeaponItem crystal;
        crystal.id = id;
        crystal.itemid = item;
        crystal.wealthAddition = gold;
        return crystal;
    }
};

TEST_F(PersonalTest, ThePagesFormARingWithTheRobot) {
    open(PersonalStart::Fund, "gold: 120 deposit: 7 loan: 3 coin: 4 prizeCode: 5 name: 'Ann' level: 6");
    EXPECT_EQ(text("cash_label"), "120");
    EXPECT_EQ(text("award_label"), "5");
    EXPECT_EQ(text("head_panel/name_label"), "Ann");
    EXPECT_EQ(text("head_panel/level_label"), "Level 6");
    EXPECT_FALSE(shown("credit_panel"));
    for (const char* panel : {"credit_panel", "status_panel"}) {
        tap("btn_right");
        EXPECT_TRUE(shown(panel));
    }
    tap("btn_right");
    EXPECT_TRUE(exists("personal_robot"));
    tap("btn_right");
    tap("btn_left");
    EXPECT_TRUE(exists("personal_robot"));
    tap("btn_left");
    EXPECT_TRUE(shown("status_panel"));
    tap("btn_packup");
    EXPECT_FALSE(exists("personal"));
    EXPECT_TRUE(modules().empty());
}

TEST_F(PersonalTest, StartsWithoutAPageOrAWeaponOpenNothing) {
    start(ModuleId::Personal, PersonalStart::Upgrade);  // nobody has logged in
    EXPECT_FALSE(exists("btn_upgrade"));
    signIn();
    for (const int type : {0, 6, 13, 14, 23}) {
        start(ModuleId::Personal, type);
        EXPECT_TRUE(find("second_view")->children().empty()) << type;
    }
    EXPECT_EQ(asked("ArmorUpGradeRequest"), 0u);
}

TEST_F(PersonalTest, TheCoinShopTakesOverAndKnowsTheWayBack) {
    open(PersonalStart::Fund);
    tap("btn_topupdiamond");
    EXPECT_TRUE(exists("personal"));
    tap("btn_topupcoin");
    EXPECT_FALSE(exists("personal"));
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::Recharge});
    tap("btn_back");
    EXPECT_TRUE(shown("fund_panel"));
}

TEST_F(PersonalTest, OnlyCardsAreShownAndEachTellsWhatItIs) {
    signIn();
    player().addBuff(effect("20", "61000", 90000));
    player().addBuff(effect("30", "0", 10));  // an illness
    player().addBuff(effect("17", "1", 10));  // of an item that the table lacks
    start(ModuleId::Personal, 1);
    EXPECT_TRUE(shown("ill_icon"));
    tap("img_card1");
    EXPECT_EQ(text("card_name_label"), "Spark pistol");
    EXPECT_EQ(text("surplus_info_label"), "Days left: 1");
    tap("personal_card");
    EXPECT_FALSE(exists("personal_card"));
    tap("img_card2");
    EXPECT_EQ(text("card_name_label"), "");
    tap("personal_card");
    EXPECT_FALSE(canTouch("img_card3"));
}

TEST_F(PersonalTest, TheCreditPageTellsWhatTheLevelsOpen) {
    open(PersonalStart::Credit, "level: 9 credit: 150");
    EXPECT_EQ(text("credit_panel/level_label"), "L2");
    EXPECT_EQ(text("credit_label"), "150/300");
    EXPECT_EQ(find<engine::Slider>("slider_credit")->percent(), 50);
    EXPECT_EQ(text("func_table/[0]/func_name"), "Bank:");
    EXPECT_EQ(find("func_table/[0]/func_name")->color, (engine::Color{0, 183, 238}));
    tap("btn_soonopen");
    EXPECT_EQ(text("fuc_soon_title_label"), "What credit level 3 will open:");
    EXPECT_EQ(text("func_table/[0]/func_name"), "Stocks:");
    EXPECT_EQ(find("func_table/[0]/func_name")->color, (engine::Color{255, 0, 0}));
    tap("btn_nowopen");
    EXPECT_EQ(text("func_table/[0]/func_name"), "Bank:");

    player().level = 10;
    start(ModuleId::Personal, 2);
    EXPECT_FALSE(canTouch("btn_soonopen"));
    EXPECT_FALSE(canTouch("btn_nowopen"));
}

TEST_F(PersonalTest, TheStatusPageShowsTheAttributes) {
    open(PersonalStart::Status, "logic_attr: 40 logic_attr_max: 50 awareness_attr_max: 50 health_attr: 9");
    EXPECT_EQ(text("total_label"), "Up to 100 points each at the next social level: Acquaintance");
    EXPECT_EQ(text("logic_label"), "40/50");
    EXPECT_EQ(find<engine::Slider>("slider_logic")->percent(), 80);
    EXPECT_EQ(find<engine::Slider>("slider_personality")->percent(), 5);  // of nothing
    EXPECT_EQ(text("health_label"), "Now 9");
}

TEST(AttributeRules, LevelsEndWithTheirTables) {
    useGameData();
    const CreditStanding highest = creditStanding(1000000);
    EXPECT_EQ(highest.nextLevel, highest.level + 1);
    EXPECT_TRUE(functionsOfLevel(highest.nextLevel).empty());
    EXPECT_EQ(nextSocialLevel(500).attributeMax, "500");
    EXPECT_EQ(nextSocialLevel(77).attributeMax, "");
}

// --- the robot ---

TEST_F(PersonalTest, TheRobotShowsItsWeapons) {
    openRobot([](CArmorEntity& robot) { robot.strength.defendAddition = 4; });
    EXPECT_EQ(text("robotlevel_label"), "Robot level 3");
    EXPECT_EQ(text("exp_label"), "175/345");
    EXPECT_EQ(find<engine::Slider>("slider_level")->percent(), 50);
    EXPECT_EQ(text("waterfall_weapon_label"), "Storm rifle");
    EXPECT_EQ(text("waterfall_warfare_label"), "88");
    EXPECT_EQ(text("waterfall_defence_label"), "8");
    EXPECT_FALSE(shown("waterfall_add_default"));
    EXPECT_EQ(text("forcefirld_add_defalut"), "Defence +4");
    EXPECT_FALSE(canTouch("up_button"));
    tap("btn_setbattle");
    EXPECT_TRUE(exists("set_battle"));
    robot().magneticDefend = 9;
    tap("set_battle/btn_back");
    EXPECT_EQ(text("waterfall_defence_label"), "9");
}

TEST_F(PersonalTest, ADraggedWeaponMovesWhenTheServerSaysSo) {
    openRobot();
    refuse("EquipInterchangeRequest", 1077);
    drag("electricshock_weapon_icon", "btn_setbattle");
    drag("electricshock_weapon_icon", "btn_electricshock");
    EXPECT_EQ(asked("EquipInterchangeRequest"), 0u);
    drag("electricshock_weapon_icon", "btn_waterfall");
    settle();
    const auto order = sent<proto::EquipInterchangeRequestData>("EquipInterchangeRequest");
    EXPECT_EQ(order.magnetic() + order.strength() + order.electric(), "esm");
    EXPECT_EQ(text("waterfall_weapon_label"), "Storm rifle");

    answerLate("EquipInterchangeRequest", 420, R"({"magnetic": {"equipItemid": 61008}})");
    drag("electricshock_weapon_icon", "btn_waterfall");
    settle();
    EXPECT_EQ(text("waterfall_weapon_label"), "Whistling blade");
}

TEST_F(PersonalTest, EveryScreenShowsWhatTheRobotsLateMessageTells) {
    openRobot({}, PersonalStart::Upgrade);
    answerLate("ArmorUpGradeRequest", 403, R"({"level": 4})");
    tap("btn_upgrade");
    settle();
    EXPECT_EQ(text("robotlevel_label"), "Robot level 4");

    tap("btn_waterfall");
    tap("btn_qh");
    answerLate("EquipIntensifyRequest", 409,
               R"({"magnetic": {"equipItemid": 61001, "intensifyCount": 2, "attackIntensify": 117}})");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(text("current_value_label"), "117%");
    EXPECT_EQ(text("strengthen_consume_label"), "Strengthening 3 costs 15 diamonds");

    tap("btn_back");
    tap("btn_change");
    settle();
    answerLate("EquipChangeRequest", 406, R"({"magnetic": {"equipItemid": 61002}})");
    tap("list_view/[0]/btn_confirm");
    settle();
    EXPECT_EQ(text("label_w_name"), "Tide cannon");

    tap("btn_emb");
    tap("btn_1");
    settle();
    tap("listView/[0]/btn_use");
    answerLate("CrystalSetRequest", 410,
               R"({"magnetic": {"equipItemid": 61002, "item": [{"id": "c1", "itemid": 30001}]}})");
    tap("btn_1");
    settle();
    EXPECT_EQ(text("label_countNumInfo"), "Free crystal slots: 2");
}

TEST_F(PersonalTest, AbsurdNumbersDoNoHarm) {
    const auto fill = [](google::protobuf::Message& message, int number) {
        const auto* type = message.GetDescriptor();
        for (int i = 0; i < type->field_count(); ++i)
            if (const auto* field = type->field(i);
                !field->is_repeated() && field->cpp_type() == field->CPPTYPE_INT32)
                message.GetReflection()->SetInt32(&message, field, number);
    };
    for (const int number : {std::numeric_limits<int>::min(), std::numeric_limits<int>::max()}) {
        proto::ArmorEntity message;
        fill(message, number);
        for (auto* weapon :
             {message.mutable_magnetic(), message.mutable_strength(), message.mutable_electric()}) {
            fill(*weapon, number);
            weapon->set_equipitemid(61001);
        }
        openRobot([&](CArmorEntity& robot) { robot = CArmorEntity(message); }, PersonalStart::QuickView);
        EXPECT_TRUE(exists("robot_info_list/[2]"));
        start(ModuleId::Personal, PersonalStart::Upgrade);
        tap("btn_quantum");
        tap("btn_back");
        tap("btn_waterfall");
        for (const char* page : {"btn_qh", "btn_change", "btn_emb"}) {
            if (!canTouch(page)) continue;
            tap(page);
            settle();
            tap("btn_back");
        }
        relaunch();
    }
}

TEST_F(PersonalTest, TheQuickViewSumsTheRobotUp) {
    openRobot([](CArmorEntity& robot) {
        robot.electric.defendAddition = 5;
        robot.strength.defendAddition = 12;
        robot.magnetic.tolerantAddition = 150;
        robot.magnetic.spells = {{.name = "Thunder"}, {}, {}, {}, {.name = "one too many"}};
    });
    tap("btn_lookup");
    EXPECT_EQ(text("label_attack_num_value"), "200");
    EXPECT_EQ(text("label_defense_value"), "37");
    const std::string magnetic = "robot_info_list/[0]/", electric = "robot_info_list/[2]/";
    EXPECT_EQ(text(magnetic + "label_module"), "Magnetic module");
    EXPECT_EQ(text(magnetic + "label_type_value"), "0");
    EXPECT_EQ(text(magnetic + "label_skill_1"), "Thunder");
    EXPECT_TRUE(shown(magnetic + "label_skill_1"));
    EXPECT_EQ(find(magnetic + "label_type")->color, (engine::Color{42, 255, 0}));
    EXPECT_EQ(text(electric + "label_type_value"), "80");
    EXPECT_EQ(find(electric + "label_type")->color, (engine::Color{1, 230, 233}));
    tap("btn_back");
    EXPECT_TRUE(exists("btn_lookup"));
}

TEST_F(PersonalTest, AQuantumUpgradeCostsDiamonds) {
    openRobot([](CArmorEntity& robot) { robot.queCount = 2; }, PersonalStart::Upgrade, "diamond: 59");
    EXPECT_EQ(text("energy_total_label"), " = 162");
    EXPECT_FALSE(shown("defence_total_label"));
    tap("btn_quantum");
    EXPECT_EQ(text("upgrade_tip_label"), "Quantum upgrade number 3 costs 60 diamonds.");
    EXPECT_EQ(text("energy_total_label"), " = 190");
    EXPECT_EQ(text("defence_addition_label"), " + 15");
    EXPECT_EQ(text("defence_total_label"), " = 35");
    tap("btn_upgrade");
    EXPECT_EQ(asked("ArmorUpGradeRequest"), 0u);
    tap("tip2_ui/btn_close");

    player().diamond = 60;
    tap("btn_upgrade");
    settle();
    EXPECT_EQ(sent<proto::ArmorUpGradeRequestData>("ArmorUpGradeRequest").type(), 1);
    EXPECT_EQ(text("description"), "Your robot has reached level 4.");
    EXPECT_EQ(text("robotlevel_label"), "Robot level 4");
}

TEST_F(PersonalTest, ARefusedUpgradeAnnouncesNothing) {
    openRobot({}, PersonalStart::Upgrade);
    tap("btn_quantum");
    tap("btn_normal");
    EXPECT_EQ(text("upgrade_tip_label"), "Normal upgrades so far: 3. A quantum upgrade costs 20 diamonds.");
    refuse("ArmorUpGradeRequest", 1077);
    tap("btn_upgrade");
    settle();
    EXPECT_TRUE(exists("robot_upgrade"));
    tap("btn_robotinfo");
    tap("robot_upgrade_info/btn_back");
    tap("return_home_btn");
    EXPECT_TRUE(modules().empty());
}

TEST(RobotRules, ThePlayersLevelLimitsTheStrengthenings) {
    const std::map<int, int> limits{{0, 40}, {1, 1},   {6, 6},   {7, 8},  {8, 10},
                                    {9, 25}, {10, 40}, {11, 40}, {-1, 40}};
    for (const auto& [level, limit] : limits) EXPECT_EQ(strengtheningLimit(level), limit) << level;
}

TEST_F(PersonalTest, TheNextStrengtheningDependsOnTheWeapon) {
    const auto next = [](int type, int item, int count) {
        CArmorChildEntity weapon;
        weapon.type = type;
        weapon.equipItemid = item;
        weapon.intensifyCount = count;
        const Strengthening gains = nextStrengthening(weapon);
        return std::vector<int>{gains.attack, gains.energy, gains.spellRate, gains.diamonds};
    };
    const int power = 61001, rage = 61008, neither = 50003;
    EXPECT_EQ(next(1, power, 0), (std::vector<int>{7, 0, 0, 5}));
    EXPECT_EQ(next(1, rage, 0), (std::vector<int>{0, 0, 10, 5}));
    EXPECT_EQ(next(3, power, 0), (std::vector<int>{10, 0, 0, 5}));
    EXPECT_EQ(next(3, rage, 0), (std::vector<int>{0, 0, 15, 5}));
    EXPECT_EQ(next(1, neither, 0), (std::vector<int>{0, 0, 0, 5}));
    EXPECT_EQ(next(0, power, 0), (std::vector<int>{0, 0, 0, 5}));
    EXPECT_EQ(next(5, power, 39), (std::vector<int>{10, 11, 5, 200}));
    EXPECT_EQ(next(5, power, 40), next(5, power, 39));
}

TEST_F(PersonalTest, AWeaponIsStrengthenedWithinItsLimits) {
    openRobot([](CArmorEntity& robot) { robot.magnetic.intensifyCount = 25; });
    tap("btn_waterfall");
    tap("btn_qh");
    EXPECT_EQ(text("result_value_label"), "117");
    EXPECT_EQ(text("label_last_num"), "0 left");
    tap("btn_confirm");
    EXPECT_EQ(text("description"), "Reach level 10 yourself for strengthening number 26.");
    tick(4);
    player().level = 10;
    tap("btn_confirm");
    EXPECT_EQ(text("description"), "This weapon can't be strengthened any more.");
    tick(4);
    robot().magnetic.intensifyMax = 26;
    player().diamond = 0;
    tap("btn_confirm");
    tap("tip2_ui/btn_close");
    EXPECT_EQ(asked("EquipIntensifyRequest"), 0u);

    player().diamond = 1000;
    refuse("EquipIntensifyRequest", 1077);
    tap("btn_confirm");
    settle();
    tick(4);
    server().answer("EquipIntensifyRequest",
                    std::vector<host::Reply>{host::Reply("ServerResponse", R"({"proto": 409})"),
                                             attributeChange("diamond", 885)});
    tap("btn_confirm");  // a refusal isn't the end
    settle();
    EXPECT_EQ(text("label_my_diamond_value"), "885");
    ASSERT_EQ(asked("EquipIntensifyRequest"), 2u);
    EXPECT_EQ(allSent<proto::EquipIntensifyRequestData>("EquipIntensifyRequest").at(0).equipid(), "m");
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::StrengthenedAWeapon});
    EXPECT_EQ(text("description"), "Your weapon is stronger now.");
    tap("btn_back");
    EXPECT_TRUE(exists("btn_qh"));
}

TEST_F(PersonalTest, AWeaponTakesOneMiracleStone) {
    openRobot();
    tap("btn_waterfall");
    tap("btn_qh");
    tap("btn_howget");
    tap("stone_source");
    tap("btn_inputstone");
    settle();
    EXPECT_EQ(sent<proto::MiracleStoneRequestData>("MiracleStoneRequest").equipid(), "m");
    EXPECT_EQ(text("description"), "Your weapon has taken the miracle stone.");
    robot().magnetic.items = {crystal("stone", 50003, 0)};
    tap("btn_back");
    tap("btn_qh");
    EXPECT_FALSE(shown("stone_panel"));
    EXPECT_FALSE(canTouch("btn_inputstone"));
}

TEST_F(PersonalTest, AWeaponFromTheBagTakesTheModulesPlace) {
    openRobot();
    robot().attackPower = 140;
    robot().useAttack = 9;
    server().answer("GetItemListRequest", "GetItemListResponse",
                    R"({"items": [{"id": "61002", "itemid": 61002},
                                  {"id": "61006", "itemid": 61006}]})");
    tap("btn_waterfall");
    tap("btn_right");  // on to the next weapon
    tap("btn_change");
    settle();
    EXPECT_EQ(text("label_name"), "Steel gloves");
    EXPECT_EQ(text("label_max"), "Your robot's energy: 149");
    EXPECT_EQ(text("list_view/[0]/label_support"), "Needs Energy: 150");
    EXPECT_FALSE(canTouch("list_view/[0]/btn_confirm"));

    tap("list_view/[1]/img_item");
    settle();
    EXPECT_FALSE(canTouch("btn_qh"));
    tap("root/btn_back");
    tap("list_view/[1]/btn_confirm");
    settle();
    const auto change = sent<proto::EquipChangeRequestData>("EquipChangeRequest");
    EXPECT_EQ(change.module(), 3);
    EXPECT_EQ(change.equipid(), "61006");
    EXPECT_EQ(text("label_w_name"), "Copper mace");
}

// --- crystals ---

class CrystalTest : public PersonalTest {
  protected:
    void openCrystals(std::vector<CWeaponItem> crystals, int slots = 2) {
        openRobot([&](CArmorEntity& robot) {
            robot.magnetic.items = std::move(crystals);
            robot.magnetic.slotCount = slots;
        });
        tap("btn_waterfall");
        tap("btn_emb");
    }
};

TEST_F(CrystalTest, ACrystalFromTheBagIsSet) {
    openCrystals({crystal("c1", 30001, 3), crystal("no crystal", 50003, 0)});
    EXPECT_EQ(text("label_countNumInfo"), "Free crystal slots: 1");
    EXPECT_EQ(text("weapon_need_label"), "Needs Energy: 100 (100 by itself)");
    tap("subbtn_1");
    EXPECT_EQ(text("crystal_description/listView/[0]/label_description"), "Gold +3%");
    tap("crystal_description");

    tap("btn_1");
    settle();
    post("ArmorEntityResponse");  // late, from an order before
    EXPECT_EQ(text("listView/[0]/item_type"), "Common, can be combined");
    EXPECT_EQ(text("listView/[1]/item_description_3"), "Defence +4%");
    tap("listView/[1]/btn_use");
    EXPECT_EQ(text("label_countNumInfo"), "Free crystal slots: 0");
    EXPECT_EQ(text("label_name_2"), "Radiant crystal");
    // Set already, by an order whose answer was lost.
    const char* both =
        R"({"magnetic": {"item": [{"id": "c1", "itemid": 30001}, {"id": "c2", "itemid": 30003}]}})";
    server().answer("CrystalSetRequest", std::vector<host::Reply>{{"ArmorEntityResponse",
                                                                   R"({"armor": )" + std::string(both) + "}"},
                                                                  {"ServerResponse", R"({"code": 1077})"}});
    tap("btn_1");
    settle();
    const auto place = sent<proto::CrystalSetRequestData>("CrystalSetRequest");
    EXPECT_EQ(place.equipid() + " " + place.crystalid(), "m c2");
    EXPECT_FALSE(canTouch("btn_1"));  // on the main page again, and full
    EXPECT_TRUE(exists("btn_2"));
}

TEST_F(CrystalTest, MeltingTakesTenDiamonds) {
    openCrystals({crystal("c1", 30001, 3), crystal("c2", 30002, 3)});
    tap("btn_2");
    post("ArmorEntityResponse");  // late, from an order before
    player().diamond = 9;
    tap("btn_1");
    EXPECT_EQ(text("description"), "You need 10 diamonds to melt a crystal out.");
    player().diamond = 10;
    tap("item_2");
    EXPECT_EQ(picture("item_2/icon_bg"), "cystal_select_bg1_s.png");
    EXPECT_EQ(picture("item_1/icon_bg"), "cystal_select_bg1_n.png");
    answerLate("CrystalMoveRequest", 411, R"({"magnetic": {"item": []}})");
    tap("btn_1");
    settle();
    const auto place = sent<proto::CrystalMoveRequestData>("CrystalMoveRequest");
    EXPECT_EQ(place.crystalid(), "c2");
    EXPECT_EQ(place.movetype(), 1);
    EXPECT_FALSE(canTouch("btn_2"));  // nothing is left to melt
}

TEST_F(CrystalTest, MoreCrystalsThanPlacesDoNoHarm) {
    openCrystals(std::vector<CWeaponItem>(7, crystal("c", 30001, 1)), 6);
    EXPECT_EQ(text("label_countNumInfo"), "Free crystal slots: -1");
    EXPECT_FALSE(canTouch("btn_1"));
    tap("btn_cystall_info");
    tap("crystal_info/btn_back");
    tap("btn_2");
    tap("item_5/btn_description");
    tap("crystal_description");
    tap("btn_back");
    tap("btn_back");
    EXPECT_TRUE(exists("btn_emb"));
}

}  // namespace
