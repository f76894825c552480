/*
 * Shows a player card built by hand, without asking a server, and checks its two faces: the
 * personal page and the weapon page behind it. Each test puts the panel in the main view slot,
 * reads the labels, and closes it with a tap on its background.
 */
#include "core/ui/CChatPlayerInfoPanel.h"
#include "core/ui/GameScene.h"
#include "engine/ui/Widgets.h"
#include "tests/support/GameTest.h"

namespace {

class PlayerInfoPanelTest : public GameTest {
  protected:
    std::shared_ptr<CChatPlayerInfoPanel> show() {
        signIn();
        proto::GetPlayerInfoResponseData card;
        card.set_name("Ben");
        card.set_icon("h0_1.png");
        card.set_money(3200);
        card.set_houses(2);
        card.set_health(20);
        card.set_friends(7);
        card.set_area(2);
        card.set_rank(15);
        card.set_strength(61002);
        const auto panel = engine::create<CChatPlayerInfoPanel>(card);
        feature::showView(panel, feature::ViewSlot::Main);
        return panel;
    }
};

TEST_F(PlayerInfoPanelTest, ShowsAPersonWithoutButtons) {
    show();
    EXPECT_EQ(text("labName"), "Ben");
    EXPECT_EQ(text("lab_god"), "3200 gold");
    EXPECT_EQ(text("level_h"), "Attic room");
    EXPECT_EQ(text("attr_3"), "Health 20");
    EXPECT_EQ(text("lab_firendNum"), "Friends: 7/20");
    // Both buttons stay hidden until the owner of the panel asks for them.
    EXPECT_FALSE(shown("btn_addFriend"));
    EXPECT_FALSE(shown("btn_see"));
    tap("CompantStaffPersonalInfoUI");
    EXPECT_FALSE(exists("labName"));
}

TEST_F(PlayerInfoPanelTest, ShowsTheWeapons) {
    // Has to come before the tap, since this is what offers btn_see.
    show()->offerWeapons();
    tap("btn_see");
    EXPECT_FALSE(exists("CompantStaffPersonalInfoUI"));
    EXPECT_EQ(text("lab_area"), "Lives in: West district");
    // The weapon page uses the same label name for the card's rank of 15, not for its 7 friends.
    EXPECT_EQ(text("lab_firendNum"), "15");
    const auto title = find<engine::Label>("title_weapon_2");
    EXPECT_EQ(title->text(), "Tide cannon");
    EXPECT_EQ(title->color, (engine::Color{42, 255, 0}));
    EXPECT_EQ(text("title_weapon_1"), "");
    tap("CompanyStaffWeaponInfoUI");
    EXPECT_FALSE(exists("labName"));
}

}  // namespace
