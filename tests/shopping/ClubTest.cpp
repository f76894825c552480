#include "Club.pb.h"
#include "Item.pb.h"
#include "core/modules/ModuleId.h"
#include "tests/support/GameTest.h"

namespace {

class ClubTest : public GameTest {
  protected:
    void open(const std::string& place, const std::string& player) {
        signIn("enterprise: 'p1:1' " + player);
        start(ModuleId::Club);
        tick(1);  // the panel slides in
        tap(place);
        settle();
    }
    std::vector<int> plans() {
        std::vector<int> types;
        for (const auto& request : allSent<proto::CompanyPlanRequestData>("CompanyPlanRequest"))
            types.push_back(request.type());
        return types;
    }
};

TEST_F(ClubTest, TheEntranceLeadsOwnersToEachPlaceAndBack) {
    signIn("enterprise: '-1'");
    start(ModuleId::Club, 5);
    tick(1);
    tap("btn_luxury");
    EXPECT_EQ(text("description"), "The club is for people who own a company.");
    EXPECT_TRUE(exists("club_entrance"));

    player().enterprise = "p1:1";
    for (const auto& [button, place] : {std::pair{"btn_cocktail_party", "ClubCocktailPartyUI"},
                                        {"btn_luxury", "ClubLuxuryLayerUI"},
                                        {"btn_production_plan", "ClubProductionPlanUI"}}) {
        tap(button);
        EXPECT_TRUE(exists(place)) << place;
        tap("btn_back");
        tick(1);
    }
    tap("btn_doorLayer_back");
    EXPECT_TRUE(modules().empty());
}

// --- the party ---

TEST_F(ClubTest, ThePartyRaisesEachAttributeAsFarAsItCan) {
    open(
        "btn_cocktail_party",
        "gold: 40000 health_attr: 70 health_attr_max: 100 logic_attr: 50 logic_attr_max: 500 glamour_attr: 8 "
        "glamour_attr_max: 8");
    // The server raises the attributes before it answers.
    server().answer("WinePartyRequest",
                    std::vector<host::Reply>{attributeChange("logic_attr", 150), {"WinePartyResponse"}});
    tap("btn_confirm_join");
    settle();
    EXPECT_EQ(text("ClubCocktailFinessUI/label_arrt_health"), "Health 100 (70 + 30)");
    EXPECT_EQ(text("ClubCocktailFinessUI/Label_arrtr_logic"), "Logic 150 (50 + 100)");
    EXPECT_EQ(text("ClubCocktailFinessUI/Label__arrt_glamour"), "Glamour 8 (8 + 0)");
    EXPECT_EQ(text("lab_god"), "40000 gold");
    tap("ClubCocktailFinessUI");
    EXPECT_FALSE(exists("ClubCocktailFinessUI"));
    tap("return_home_btn");
    EXPECT_TRUE(modules().empty());
}

TEST_F(ClubTest, ThePartyNeedsGoldAndRoomForMore) {
    open("btn_cocktail_party", "gold: 39999 logic_attr_max: 5");
    tap("btn_confirm_join");
    EXPECT_EQ(text("label_body"), "A ticket to the party costs 40000 gold.");
    tap("btn_close");
    player().gold = 40000;
    player().logic_attr = 5;
    tap("btn_confirm_join");
    settle();
    EXPECT_EQ(text("description"), "All your attributes are at their best. The party can't raise them.");
    EXPECT_EQ(asked("WinePartyRequest"), 0u);

    player().logic_attr = 4;
    tick(4);
    refuse("WinePartyRequest", 1026);
    tap("btn_confirm_join");
    settle();
    EXPECT_EQ(text("description"), "You don't have enough gold.");
    EXPECT_EQ(asked("WinePartyRequest"), 1u);
    EXPECT_FALSE(exists("ClubCocktailFinessUI"));
    tap("btn_back");
    EXPECT_TRUE(exists("club_entrance"));
}

// --- the luxury shop ---

TEST_F(ClubTest, LuxuryIsSoldForGold) {
    open("btn_luxury", "gold: 2000 deposit: 120000");
    EXPECT_EQ(text("lab_my_save_god"), "12W");
    EXPECT_EQ(rows("listViewItem"), 6);
    EXPECT_EQ(text("listViewItem/[1]/lab_item_price"), "5000 gold");
    tap("listViewItem/[1]/btn_confirm_buy");
    EXPECT_EQ(text("description"), "You don't have enough gold for this.");
    tap("listViewItem/[0]/btn_confirm_buy");
    settle();
    EXPECT_EQ(sent<proto::BuyItemRequestData>("BuyItemRequest").itemid(), 10301);
    EXPECT_EQ(text("HomePlacenBuySuccessUI/title"), "The club congratulates you!");
    EXPECT_EQ(text("HomePlacenBuySuccessUI/lab_itemName"), "Gold fountain pen");
}

// --- the plans ---

TEST_F(ClubTest, EachPlanHasItsPriceAndText) {
    struct Case {
        const char *kind, *letter, *price, *time, *success;
    };
    open("btn_production_plan", "diamond: 20000");
    const Case cases[] = {
        {nullptr, nullptr, "10000", "label_time_1",
         "Growth plan A has begun. New customers come for one day."},
        {nullptr, "btn_plan_B", "20000", "label_time_1",
         "Growth plan B has begun. New customers come for three days."},
        {"btn_safe", nullptr, "20000", "label_time_2",
         "Safety plan B has begun. Guards keep robbers away for three days."},
        {nullptr, "btn_plan_A", "1000", "label_time_2",
         "Safety plan A has begun. Guards keep robbers away for one day."},
    };
    for (const Case& entry : cases) {
        SCOPED_TRACE(entry.success);
        for (const char* choice : {entry.kind, entry.letter})
            if (choice) tap(choice);
        EXPECT_EQ(text("lab_plan_price"), entry.price);
        EXPECT_TRUE(find(entry.time)->parent()->visible);
        tap("btn_join");
        settle();
        EXPECT_EQ(text("description"), entry.success);
        tick(4);
    }
    EXPECT_EQ(plans(), (std::vector<int>{0, 1, 3, 2}));
    EXPECT_FALSE(shown("panel_description_1"));
}

TEST_F(ClubTest, OnePlanOfAKindRunsAtATime) {
    open("btn_production_plan", "diamond: 1000");
    player().addBuff(effect("25", "1"));
    tap("btn_join");
    EXPECT_EQ(text("description"), "Growth plan: your company has one already.");
    tick(4);
    tap("btn_safe");
    refuse("CompanyPlanRequest", 1026);
    tap("btn_join");
    settle();
    EXPECT_EQ(text("description"), "You don't have enough gold.");
    player().diamond = 999;
    tap("btn_join");
    EXPECT_TRUE(exists("tip2_ui"));
    EXPECT_EQ(plans(), std::vector<int>{2});
}

}  // namespace
