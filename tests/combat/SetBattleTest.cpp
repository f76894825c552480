#include <set>

#include "Armor.pb.h"
#include "Consume.pb.h"
#include "combat/battle/EnergySplit.h"
#include "core/constants/NetCode.h"
#include "core/model/BattleEnergy.h"
#include "core/modules/PipeCode.h"
#include "core/modules/StartTypes.h"
#include "core/ui/CBattleReconLayer.h"
#include "engine/services/NotificationCenter.h"
#include "tests/support/GameTest.h"

namespace {

const std::string Magnetic = "set_battle_module/", Strength = "set_battle_module:2/",
                  Electric = "set_battle_module:3/";

class SetBattleTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn(R"(gold: 10000)");
        CArmorEntity& armour = player().armorInfo;
        armour.attackPower = 150;
        armour.useAttack = 50;
        armour.magneticAttack = 33;
        armour.strengthAttack = 60;
        armour.electricAttack = 50;
        armour.magneticDefend = 7;
        arm(armour.magnetic, "m", "Tide lance", 110);
        arm(armour.strength, "s", "Tide anchor", 50);
        arm(armour.electric, "e", "Spark pistol", 100);
    }
    static void arm(CArmorChildEntity& part, const char* id, const char* name, int intensify) {
        part.equipid = id;
        part.name = name;
        part.equipItemid = 61000;
        part.attackIntensify = intensify;
    }
    void open(int type) { pipe(PipeCode::P_SHOW_SET_BATTLE, type); }
    bool canConfirm() { return canTouch("btn_confirm"); }
};

TEST_F(SetBattleTest, ACompleteSplitIsSavedAndLeadsOnToTheFight) {
    open(-1);
    EXPECT_EQ(text("surplus_value_label"), "57");
    EXPECT_FALSE(canConfirm());
    EXPECT_FALSE(shown("btn_battleinfo"));
    slide(Magnetic + "slider_waterfall", 100);  // it takes what the others leave
    EXPECT_EQ(text(Magnetic + "waterfall_energy_label"), "90");
    EXPECT_EQ(text("surplus_value_label"), "0");

    tap("btn_confirm");
    settle();
    EXPECT_FALSE(exists("set_battle"));
    const auto request = sent<proto::EquipMoveRequestData>("EquipMoveRequest");
    EXPECT_EQ(request.magnetic(), "m");
    EXPECT_EQ(request.magneticvalue(), 90);
    EXPECT_EQ(request.strengthvalue(), 60);
    EXPECT_EQ(request.electricvalue(), 50);
}

TEST_F(SetBattleTest, TheRobotsScreenKeepsItOpenAndARefusalDoesToo) {
    open(SetBattleStart::FromRobot);
    tap("btn_autoset");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(text("description"), "Your robot's energy is set.");
    tap("btn_battleinfo");
    tap("set_battle_info/btn_back");
    EXPECT_FALSE(exists("set_battle_info"));
    tap("btn_back");
    tick(4);

    open(-1);
    refuse("EquipMoveRequest", 1077);
    tap("btn_autoset");
    tap("btn_confirm");
    settle();
    EXPECT_TRUE(exists("set_battle"));
    tap("btn_back");  // nothing blocks the touch
    EXPECT_FALSE(exists("set_battle"));
}

TEST_F(SetBattleTest, ADraggedWeaponChangesPlacesButNotTheEnergies) {
    open(-1);
    EXPECT_EQ(text(Magnetic + "waterfall_total_energy_label"), "36");
    drag(Magnetic + "waterfall_weapon_icon", "btn_reset");
    EXPECT_EQ(text(Magnetic + "waterfall_weapon_name_label"), "Tide lance");
    drag(Magnetic + "waterfall_weapon_icon", Electric + "waterfall_weapon_icon");
    EXPECT_EQ(text(Magnetic + "waterfall_weapon_name_label"), "Spark pistol");
    EXPECT_EQ(text(Electric + "waterfall_weapon_name_label"), "Tide lance");
    EXPECT_EQ(text(Electric + "waterfall_defence_label"), "Defence 7");
    EXPECT_EQ(text(Electric + "energy_value_label"), "110%");
    EXPECT_EQ(text(Electric + "waterfall_energy_label"), "50");
    EXPECT_EQ(text(Electric + "waterfall_total_energy_label"), "55");
    EXPECT_TRUE(shown(Magnetic + "waterfall_weapon_icon"));
}

TEST_F(SetBattleTest, ButtonsMoveOnePointAndFasterWhenHeld) {
    open(-1);
    tap("btn_reset");
    tap(Strength + "energy_sub_button");  // no less than 20
    tap(Magnetic + "energy_add_button");
    EXPECT_EQ(text(Magnetic + "waterfall_energy_label"), "21");
    EXPECT_EQ(text("surplus_value_label"), "139");

    game().down(Strength + "energy_add_button");
    tick(0.65f);  // 10 % and 1 + 2 + 3 more
    EXPECT_EQ(text(Strength + "waterfall_energy_label"), "32");
    game().up();
    tick(1);
    EXPECT_EQ(text(Strength + "waterfall_energy_label"), "33");
}

TEST_F(SetBattleTest, TheTutorialSetsTheSplit) {
    open(-1);
    const std::vector<int> percents{50, 20, 30};
    engine::NotificationCenter::instance().post(NetCode::G_SETTINGBATTLEATTACK, &percents);
    EXPECT_EQ(text(Magnetic + "waterfall_energy_label"), "100");
    EXPECT_EQ(text(Electric + "waterfall_energy_label"), "60");
    EXPECT_TRUE(canConfirm());
}

TEST(EnergySplit, NeverGivesOutMoreThanThereIs) {
    EnergySplit split(200, {15, 85, 100});
    split.take(0);  // below what a player may leave, but there is nothing to add
    EXPECT_EQ(split[0], 15);
    EXPECT_EQ(split.slideTo(0, 50), 7);
    EXPECT_EQ(split[0], 15);
    EXPECT_EQ(split.slideTo(2, 3), 10);
    EXPECT_EQ(split[2], 20);
    split.add(0);
    EXPECT_EQ(split.surplus(), 79);

    EnergySplit weak(0, {0, 0, 0});
    EXPECT_EQ(weak.percent(0), 0);
    weak.reset();
    EXPECT_EQ(weak.surplus(), -60);
    weak.spread(44, 34);
    EXPECT_EQ(weak.surplus(), 0);
}

class ReconTest : public SetBattleTest {
  protected:
    void showRecon() {
        recon_ = engine::create<CBattleReconLayer>(FightRecon{6, 11, 22, 33});
        feature::showView(recon_, feature::ViewSlot::Second);
    }
    std::multiset<std::string> revealed() {
        std::multiset<std::string> attacks;
        for (const char* place : {"1", "2", "3"}) {
            const bool known = shown(std::string("power_") + place);
            EXPECT_NE(shown(std::string("unkonw_") + place), known);
            if (known) attacks.insert(text(std::string("power_") + place));
        }
        return attacks;
    }
    std::shared_ptr<CBattleReconLayer> recon_;
};

TEST_F(ReconTest, ScoutsFindOutTwoAttacksOnce) {
    showRecon();
    refuse("ConsumeMoneyRequest", 1077);
    tap("btn_confrim_recon");
    settle();
    EXPECT_TRUE(revealed().empty());

    accept("ConsumeMoneyRequest");
    tap("btn_confrim_recon");
    settle();
    const auto attacks = revealed();
    ASSERT_EQ(attacks.size(), 2u);
    EXPECT_NE(*attacks.begin(), *attacks.rbegin());
    for (const auto& attack : attacks) EXPECT_TRUE(attack == "11" || attack == "22" || attack == "33");
    EXPECT_FALSE(canTouch("btn_confrim_recon"));
}

TEST_F(ReconTest, ScoutsWantTheirMoneyAndTheFightCanBePrepared) {
    player().gold = 9999;
    showRecon();
    bool begun = false;
    recon_->setStartBattleButton([&] { begun = true; });
    tap("btn_confrim_recon");
    EXPECT_EQ(text("description"), "Your scouts ask for 10000 gold. You don't have that much.");
    tap("btn_battle_set");
    tap("set_battle/btn_back");
    tap("btn_start_battle");
    EXPECT_TRUE(begun);
    EXPECT_EQ(asked("ConsumeMoneyRequest"), 0u);
}

}  // namespace
