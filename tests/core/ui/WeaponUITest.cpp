#include "Common.pb.h"
#include "core/ui/WeaponUI.h"
#include "tests/support/GameTest.h"

namespace {

class WeaponUITest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn();
    }
    static CArmorChildEntity weapon(int itemId, const std::string& id = "w") {
        proto::ArmorChildEntity message;
        message.set_equipid(id);
        message.set_equipitemid(itemId);
        return {message, WeaponTables::load()};
    }
    void show(const CArmorChildEntity& shown, bool cyclable = false) {
        card_ = engine::create<WeaponUI>(shown, cyclable);
        feature::showView(card_, feature::ViewSlot::Second);
    }
    static CArmorEntity& armour() { return player().armorInfo; }
    std::shared_ptr<WeaponUI> card_;
};

TEST_F(WeaponUITest, ShowsWhatIsSetIntoTheWeapon) {
    auto rifle = weapon(61002);  // has three slots
    CWeaponItem crystal, drill;
    crystal.itemid = 30001;
    crystal.expAddition = 5;
    drill.itemid = 61000;
    rifle.items = {crystal, drill};
    rifle.spells = {{.name = "Storm", .needMorale = 7, .description = "Chance: %d%%", .rate = 12}};
    show(rifle);

    EXPECT_EQ(text("label_slot_value"), "Free crystal slots: 2");
    EXPECT_EQ(rows("list_crystal"), 1);
    EXPECT_EQ(text("list_crystal/label_desc"), "Experience +5%\r\n");
    EXPECT_TRUE(shown("icon1"));
    EXPECT_FALSE(shown("icon2"));
    EXPECT_EQ(picture("img_bg3"), "common_kong_s.png");
    EXPECT_NE(picture("img_bg4"), "common_kong_s.png");
    EXPECT_EQ(text("list_spell/label_name"), "Storm (morale 7)");
    EXPECT_EQ(text("list_spell/label_desc"), "Chance: 12%");
}

TEST_F(WeaponUITest, ToleranceLowersTheRequirementByWholeHundreds) {
    for (const auto& [tolerance, required] : {std::pair{0, 50}, {99, 50}, {100, 0}, {-100, 100}}) {
        auto pistol = weapon(61000);
        pistol.tolerantAddition = tolerance;
        show(pistol);
        EXPECT_EQ(text("label_need"), "Needs Energy: " + std::to_string(required)) << tolerance;
    }
}

TEST_F(WeaponUITest, ASuitLightsUpWithItsPartner) {
    show(weapon(61000));
    EXPECT_FALSE(exists("suit"));

    armour().magnetic = weapon(61004);
    show(weapon(61002));
    EXPECT_EQ(text("label_name1"), "With: Tide shield");
    EXPECT_EQ(text("label_name2"), "And: Tide lance");
    constexpr engine::Color White{255, 255, 255};
    EXPECT_FALSE(find("label_name1")->color == White);
    EXPECT_TRUE(find("label_name2")->color == White);
    EXPECT_TRUE(find("label_power")->color == White);
    EXPECT_TRUE(shown("panel_spell1"));
    EXPECT_FALSE(shown("panel_spell2"));
}

TEST_F(WeaponUITest, TheOwnersCardStepsThroughTheMountedWeapons) {
    armour().electric = weapon(61000, "e");
    armour().magnetic = weapon(65002, "m");
    armour().strength = weapon(61002, "s");
    armour().attackPower = 100;  // enough for none but the first
    show(armour().electric, true);
    const std::string enough = picture("img_bar_bg");
    for (const auto& [button, id] : {std::pair{"btn_right", "m"}, {"btn_left", "s"}, {"btn_right", "e"}}) {
        tap(button);
        EXPECT_EQ(card_->getEntiy().equipid, id);
        const std::string bar = picture("img_bar_bg");
        EXPECT_EQ(bar == enough, std::string(id) == "e") << bar;
    }
}

TEST_F(WeaponUITest, AForeignWeaponCannotBeChanged) {
    show(weapon(61000));
    EXPECT_FALSE(find<engine::Widget>("btn_left")->enabled);
    EXPECT_FALSE(card_->getChangeButton()->acceptsTouches());
    EXPECT_TRUE(card_->getQhButton()->acceptsTouches());
    bool left = false;
    card_->setBackButtonCallback([&] { left = true; });
    tap("btn_back");
    EXPECT_TRUE(left);
}

}  // namespace
