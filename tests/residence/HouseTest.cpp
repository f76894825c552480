#include "Houses.pb.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "engine/services/Settings.h"
#include "engine/ui/Lists.h"
#include "tests/support/GameTest.h"

namespace {

using Modules = std::vector<int>;

class HouseTest : public GameTest {
  protected:
    void open(const std::string& player) {
        signIn(player);
        start(ModuleId::House);
        settle();
    }
    std::vector<std::string> taken() {
        std::vector<std::string> houses;
        for (const auto& request : allSent<proto::SetHousesRequestData>("SetHousesRequest")) {
            const auto& wish = request;
            houses.push_back(wish.housesid() + " in " + wish.area());
        }
        return houses;
    }
};

TEST_F(HouseTest, ANewcomerChoosesAnAreaRentsAHomeAndMovesIn) {
    open("gold: 0");
    tap("HireButton");
    settle();
    EXPECT_TRUE(exists("areas"));
    tap("areaButton2");
    EXPECT_EQ(text("LabelTitle"), "West district");
    EXPECT_EQ(picture("AreaImg"), "select_area3.png");
    EXPECT_EQ(text("LabelNumberCount"), "");
    settle();
    EXPECT_EQ(sent<proto::GetAreaInfoRequestData>("GetAreaInfoRequest").area(), "2");
    EXPECT_EQ(text("LabelNumberCount"), "People: 4210");
    EXPECT_EQ(text("LabelCompanyCount"), "Companies: 87");

    tap("area_dialog/confirmButton");
    settle();
    EXPECT_FALSE(shown("confirmBuyButtonName"));
    EXPECT_TRUE(shown("confirmHireButtonName"));
    tap("confirmButton");
    settle();
    EXPECT_EQ(taken(), std::vector<std::string>{"1 in 2"});
    EXPECT_EQ(text("label_body"), "You have rented a new home: Shared room.");
    tap("btn_1");
    settle();
    EXPECT_EQ(modules(), Modules{ModuleId::Domicile});
    EXPECT_EQ(text("nameLabel"), "Shared room");
}

TEST_F(HouseTest, WhoCantMoveInYetIsInTheCity) {
    const std::pair<const char*, const char*> answers[] = {
        {"GetFurnitureAndBagInfoRequest", "ErrorResponse"},  // the home is refused
        {"SetHousesRequest", "ServerResponse"},              // the player doesn't know of it yet
    };
    for (const auto& [request, answer] : answers) {
        SCOPED_TRACE(request);
        server().answer(request, answer, R"({"proto": 110})");
        signIn("gold: 0");
        start(ModuleId::Main);
        settle();
        start(ModuleId::House);
        settle();
        for (const char* button :
             {"HireButton", "areaButton2", "area_dialog/confirmButton", "confirmButton", "btn_1"}) {
            tap(button);
            settle();
        }
        EXPECT_TRUE(exists("btn_house"));
        EXPECT_FALSE(exists("room"));
        relaunch();
    }
}

TEST_F(HouseTest, TheTutorialLeadsToTheFirstHome) {
    arriveHome("guideId: 2");
    server().disturb("SetHousesRequest", host::Fault::Repeat);
    const char* road[] = {"btn_house",     "btn_house_agency_1", "HireButton", "areaButton1",
                          "confirmButton", "confirmButton",      "btn_1"};
    for (const char* button : road) {
        SCOPED_TRACE(button);
        tick(0.5f);
        EXPECT_EQ(text("guide/lbl_target1"), "btn_house");  // still in this step
        tap(button);
        settle();
    }
    EXPECT_EQ(modules(), Modules{ModuleId::Domicile});
    EXPECT_EQ(player().guideId, 3);
}

TEST_F(HouseTest, WhoHasAnAreaSeesTheHousesAtOnce) {
    open("area: 3 gold: 2000");
    tap("BuyButton");
    EXPECT_TRUE(shown("confirmBuyButtonName"));
    const auto pages = find<engine::PageView>("pageView");
    ASSERT_EQ(pages->pageCount(), 5);
    EXPECT_EQ(picture("pageView/bgImg"), "bg/house_bg_6.jpg");
    EXPECT_EQ(text("pageView/nameLable"), "Small flat");
    EXPECT_EQ(text("pageView/hireGoldLable"), "Upkeep: 1500 gold a day");
    EXPECT_EQ(text("pageView/FurnitureLable"), "Places for furniture: 11");
    EXPECT_EQ(text("pageView/itemCountLable"), "Places in the bag: 55");

    pages->scrollToPage(1);
    tap("confirmButton");
    settle();
    EXPECT_EQ(taken(), std::vector<std::string>{"7 in 3"});
    EXPECT_EQ(text("label_body"), "You have bought a house: Bright flat.");
    tap("btn_close");
    tap("backbutton");
    EXPECT_TRUE(exists("house_agency"));
    tap("btn_doorLayer_back");
    EXPECT_TRUE(modules().empty());
}

TEST_F(HouseTest, OnlyABetterHouseThatThePlayerCanAffordIsTaken) {
    struct Case {
        const char* player;
        const char* answer;
    };
    const Case cases[] = {
        {"area: 1 gold: 1499", "You don't have enough gold."},
        {"area: 1 gold: 1500 houses: 6", "You already live at least as well."},
        {"area: 1 gold: 1500 houses: 5", ""},
    };
    for (const Case& entry : cases) {
        SCOPED_TRACE(entry.player);
        open(entry.player);
        tap("BuyButton");
        tap("confirmButton");
        settle();
        EXPECT_EQ(taken().empty(), *entry.answer != 0);
        EXPECT_EQ(exists("description") ? text("description") : "", entry.answer);
        relaunch();
    }
}

TEST_F(HouseTest, ARefusalChangesNothing) {
    refuse("SetHousesRequest", 1132);
    open("area: 1");
    pipe(PipeCode::P_SET_HOUSES_RES);  // no list is open
    EXPECT_FALSE(exists("tip2_ui"));
    tap("HireButton");
    tap("confirmButton");
    settle();
    EXPECT_EQ(text("description"), "There is no such house.");
    EXPECT_FALSE(exists("tip2_ui"));
}

}  // namespace
