#include "Company.pb.h"
#include "Consume.pb.h"
#include "Item.pb.h"
#include "core/modules/ModuleId.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Widgets.h"
#include "tests/support/GameTest.h"

namespace {

class MallTest : public GameTest {
  protected:
    enum StartType { Entrance, Businesses, Stores, Furniture, Gifts, Equipment, Weapons };

    void open(int startType, const std::string& player = "gold: 5000") {
        signIn(player);
        start(ModuleId::Mall, startType);
        settle();
    }
    std::vector<int> bought() {
        std::vector<int> items;
        for (const auto& request : allSent<proto::BuyItemRequestData>("BuyItemRequest"))
            items.push_back(request.itemid());
        return items;
    }
};

using Items = std::vector<int>;

// --- the entrance ---

TEST_F(MallTest, TheStartTypeNamesTheFirstScreen) {
    constexpr const char* Screens[] = {
        "mall_entrance",           "CMallTopGradeBusinessUI",   "merchant_stores",      "HomePlaceBuyListUI",
        "MallCommunicationGiftUI", "CMallCompanBuyEquipMentUI", "CMallRobWeaponShopUI", "mall_entrance"};
    signIn("gold: 5000");
    for (int type = 0; type < static_cast<int>(std::size(Screens)); ++type) {
        start(ModuleId::Mall, type);
        settle();
        EXPECT_TRUE(exists(Screens[type])) << type;
    }
    start(ModuleId::Mall, -1);
    EXPECT_TRUE(exists("mall_entrance"));
}

TEST_F(MallTest, TheEntranceLeadsToEachShopAndBack) {
    constexpr std::pair<const char*, const char*> Shops[] = {
        {"btn_high_commercial", "CMallTopGradeBusinessUI"},
        {"btn_business_experience", "merchant_stores"},
        {"btn_home_hba", "HomePlaceBuyListUI"},
        {"btn_communication_gift", "MallCommunicationGiftUI"},
        {"btn_business_equipment", "CMallCompanBuyEquipMentUI"}};
    open(Entrance, "enterprise: 'p1:1'");
    for (const auto& [button, shop] : Shops) {
        tick(1);  // the panel slides in
        tap(button);
        settle();
        EXPECT_TRUE(exists(shop)) << shop;
        tap("btn_back");
        EXPECT_TRUE(exists("mall_entrance"));
    }
    tick(1);
    tap("btn_armor_weapons");
    tap("btn_back");
    EXPECT_TRUE(modules().empty());
}

TEST_F(MallTest, EquipmentIsForOwnersOfACompany) {
    open(Entrance, "enterprise: '0'");
    tick(1);
    tap("btn_business_equipment");
    EXPECT_EQ(text("description"), "You don't own a company yet.");
    EXPECT_EQ(asked("EnterpriseInfoRequest"), 0u);
}

// --- buying ---

TEST_F(MallTest, AGiftIsBoughtWithTheLastGold) {
    open(Gifts, "gold: 200 deposit: 120000");
    EXPECT_EQ(text("Label_save_god"), "12W");
    tap("ListView_Item/[1]/item_confirmbuy_btn");
    EXPECT_EQ(text("description"), "You don't have enough gold.");
    EXPECT_NE(picture("ListView_Item/[0]/item_icon"), "");
    server().answer("BuyItemRequest",
                    std::vector<host::Reply>{{"ServerResponse"}, attributeChange("gold", 0)});
    tap("ListView_Item/[0]/item_confirmbuy_btn");
    settle();
    EXPECT_EQ(bought(), Items{10201});
    EXPECT_EQ(text("Label_cash_god"), "0");
    EXPECT_EQ(text("lab_myCashGod"), "0 gold");
    EXPECT_EQ(text("HomePlacenBuySuccessUI/lab_itemName"), "Box of chocolates");
    EXPECT_EQ(text("lab_itemPrice"), "200 gold");
    tap("HomePlacenBuySuccessUI");
    EXPECT_FALSE(exists("HomePlacenBuySuccessUI"));
}

TEST_F(MallTest, ARefusedPurchaseIsNoPurchase) {
    open(Gifts);
    refuse("BuyItemRequest", 1026);
    tap("ListView_Item/[0]/item_confirmbuy_btn");
    settle();
    EXPECT_FALSE(exists("HomePlacenBuySuccessUI"));
    EXPECT_EQ(text("description"), "You don't have enough gold.");
    refuse("BuyItemRequest", 1026, "ErrorResponse");
    tap("ListView_Item/[0]/item_confirmbuy_btn");
    settle();
    accept("BuyItemRequest");
    tap("ListView_Item/[1]/item_confirmbuy_btn");
    settle();
    EXPECT_EQ(bought(), (Items{10201, 10201, 10202}));
    EXPECT_EQ(text("HomePlacenBuySuccessUI/lab_itemName"), "Bunch of tulips");
}

TEST_F(MallTest, TheListOfGiftsGrowsNearItsEnd) {
    open(Gifts, "gold: 0");
    const auto touchRow = [&](int row) {
        tap("ListView_Item/[" + std::to_string(row) + "]/item_confirmbuy_btn");
        return rows("ListView_Item");
    };
    EXPECT_EQ(rows("ListView_Item"), 5);
    EXPECT_EQ(touchRow(1), 5);
    EXPECT_EQ(touchRow(2), 7);
    EXPECT_EQ(touchRow(6), 7);
    tap("btn_generalize_buy");
    EXPECT_EQ(rows("ListView_Item"), 3);
    tap("btn_shop_buy");
    EXPECT_EQ(rows("ListView_Item"), 5);
}

TEST_F(MallTest, TheCompanysLevelUnlocksEquipment) {
    server().answer("EnterpriseInfoRequest", "EnterpriseInfoResponse", R"({"skillType": "2", "level": 2})");
    open(Equipment, "gold: 4000 diamond: 10 enterprise: 'p1:1'");
    EXPECT_EQ(text("lab_company_arrt"), "City computer centre");
    ASSERT_EQ(rows("listView_item"), 4);
    EXPECT_EQ(text("listView_item/[1]/lab_attr"), "Logic");
    EXPECT_FALSE(canTouch("listView_item/[2]/btn_confirm_buy"));
    tap("listView_item/[1]/btn_confirm_buy");
    settle();
    EXPECT_EQ(bought(), Items{50018});
    tap("HomePlacenBuySuccessUI");

    tap("btn_select_activate");
    EXPECT_EQ(text("lab_my_dima_num"), "10");
    EXPECT_EQ(text("listView_item/[0]/lab_item_price"), "Price: 10 diamonds");
    tap("listView_item/[1]/btn_confirm_buy");
    EXPECT_EQ(text("description"), "You don't have enough diamonds.");
    tap("listView_item/[0]/btn_confirm_buy");
    settle();
    EXPECT_EQ(text("lab_itemPrice"), "10 diamonds");
    tap("HomePlacenBuySuccessUI");
    tap("btn_select_activate");
    settle();
    EXPECT_TRUE(exists("CMallCompanBuyEquipMentUI"));
}

// --- weapons ---

TEST_F(MallTest, HotOffersAreDifferentAndSoldOnce) {
    open(Weapons, "gold: 100000");
    const std::string first = text("hot_offers/listView/[0]/lab_item_name");
    const std::string second = text("hot_offers/listView/[1]/lab_item_name");
    EXPECT_NE(first, second);
    EXPECT_EQ(rows("hot_offers/listView"), 6);

    tap("hot_offers/listView/[0]/btn_buy");
    settle();
    EXPECT_EQ(text("HomePlacenBuySuccessUI/lab_itemName"), first);
    tap("HomePlacenBuySuccessUI");
    EXPECT_EQ(text("hot_offers/listView/[0]/lab_item_name"), second);

    tap("hot_offers/listView/[1]/btn_buy");  // the card
    settle();
    tap("HomePlacenBuySuccessUI");
    EXPECT_EQ(rows("hot_offers/listView"), 4);
    EXPECT_EQ(text("hot_offers/listView/[0]/lab_item_name"), second);
}

TEST_F(MallTest, StandingAndSpecialWeaponsHaveTheirPages) {
    open(Weapons, "gold: 100000");
    EXPECT_EQ(picture("img_button_AD"), "weapon_attr_s.png");
    tap("img_button_SY");
    EXPECT_EQ(picture("img_button_AD"), "weapon_attr_n.png");
    EXPECT_FALSE(exists("hot_offers"));
    tap("panel_item_d/btn_confrim_buy");
    settle();
    tap("HomePlacenBuySuccessUI");
    tap("img_button_YF");
    tap("btn_comfrimbuy");
    settle();
    EXPECT_EQ(bought(), (Items{61008, 67000}));
}

// --- furniture ---

TEST_F(MallTest, FurnitureIsListedByAttribute) {
    open(Furniture, "gold: 5000");
    EXPECT_EQ(text("lab_haveOwner"), "Furniture in your home: 2 of 4");
    EXPECT_EQ(text("ListView_company/[0]/item_name"), "Globe");
    tap("img_health_bg");
    EXPECT_EQ(rows("ListView_company"), 2);
    EXPECT_EQ(text("ListView_company/[1]/item_sod_god"), "35W gold");
    tap("ListView_company/[0]/item_confirmbuy_btn");
    settle();
    EXPECT_EQ(text("HomePlacenBuySuccessUI/lab_itemName"), "Exercise mat");
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::BoughtFurniture});
    tap("HomePlacenBuySuccessUI");
    EXPECT_EQ(text("ListView_company/[0]/item_name"), "Exercise mat");

    openPushChannel();
    server().push("GetFurnitureListResponse", R"({"items": [{"id": "f1", "itemid": 20005}]})");
    settle();
    EXPECT_FALSE(canTouch("ListView_company/[0]/item_confirmbuy_btn"));  // one is enough
    EXPECT_TRUE(canTouch("ListView_company/[1]/item_confirmbuy_btn"));
}

TEST_F(MallTest, FurnitureIsForSaleWhateverIsKnownOfTheHome) {
    refuse("GetFurnitureAndBagInfoRequest", 1026, "ErrorResponse");
    open(Furniture);
    player().taskId = 4;
    EXPECT_EQ(text("lab_haveOwner"), "");
    server().disturb("TigerTaskUpdateCompleteRequest", host::Fault::Drop);  // the daily task's report
    tap("ListView_company/[0]/item_confirmbuy_btn");
    settle();
    EXPECT_EQ(text("HomePlacenBuySuccessUI/lab_itemName"), "Globe");
    EXPECT_EQ(asked("TigerTaskUpdateCompleteRequest"), 1u);
}

TEST_F(MallTest, ThePriceOfTheSaleFallsUntilItEnds) {
    open(Furniture, "gold: 250000");
    tap("btn_selectScale");
    settle();
    EXPECT_EQ(text("lab_item_sale_price"), "350000 gold");
    tap("btn_confrimSale");
    tap("no_money_dialog");
    tick(31);
    EXPECT_EQ(text("lab_item_sale_price"), "250000 gold");

    refuse("SalesBuyRequest", 1);
    tap("btn_confrimSale");
    EXPECT_EQ(text("lab_sale_price"), "250000");
    tap("btn_confrim_sale");
    settle();
    EXPECT_EQ(text("description"), "Somebody else was faster. Home gym is sold.");
    EXPECT_FALSE(exists("HomePlaceScaleConfrimUI"));
    EXPECT_TRUE(taskEvents().empty());

    accept("SalesBuyRequest");
    server().disturb("SalesBuyRequest", host::Fault::Repeat);
    tap("btn_confrimSale");
    tap("btn_confrim_sale");
    settle();
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::BoughtOnSale});
    const auto bid = lastSent<proto::SalesBuyRequestData>("SalesBuyRequest");
    EXPECT_EQ(bid.itemid(), 20006);
    EXPECT_EQ(bid.price(), 250000);
    tick(40);
    EXPECT_EQ(text("lab_item_sale_price"), "250000 gold");

    tap("btn_buyhose");
    tap("btn_selectScale");
    settle();
    tick(102);
    EXPECT_FALSE(canTouch("btn_confrimSale"));
}

TEST_F(MallTest, ASaleThatIsOverSellsNothing) {
    for (const int secondsLeft : {0, 2}) {
        signIn("gold: 250000");
        server().answer("SalesInfoRequest", "SalesInfoResponse",
                        R"({"itemid": 20006, "time": )" + std::to_string(secondsLeft) + "}");
        start(ModuleId::Mall, Furniture);
        settle();
        tap("btn_selectScale");
        settle();
        if (secondsLeft > 0) tap("btn_confrimSale");
        tick(2.1f);
        EXPECT_FALSE(exists("HomePlaceScaleConfrimUI"));
        EXPECT_FALSE(canTouch("btn_confrimSale"));
    }
}

TEST_F(MallTest, ABidIsSentOnceWhateverArrivesMeanwhile) {
    open(Furniture, "gold: 350000");
    openPushChannel();
    tap("btn_selectScale");
    settle();
    server().disturb("SalesBuyRequest", host::Fault::Hold);
    tap("btn_confrimSale");
    tap("btn_confrim_sale");
    ASSERT_TRUE(server().waitFor("SalesBuyRequest"));
    server().push("GetFurnitureAndBagInfoResponse", R"({"fu": 7, "allFu": 12})");
    for (int frame = 0; frame < 100'000 && server().busy(); ++frame) tick(1 / 60.0f);
    tick(0.1f);
    EXPECT_EQ(text("lab_haveOwner"), "Furniture in your home: 7 of 12");
    EXPECT_FALSE(game().tap("btn_confrim_sale").ok);
    server().release();
    settle();
    EXPECT_EQ(asked("SalesBuyRequest"), 1u);
}

TEST_F(MallTest, ThereMayBeNoSale) {
    for (const char* sale : {"{\"itemid\": 0}", "{\"itemid\": 999, \"time\": 60}"}) {
        signIn("gold: 5000");
        server().answer("SalesInfoRequest", "SalesInfoResponse", sale);
        start(ModuleId::Mall, Furniture);
        settle();
        tap("btn_selectScale");
        settle();
        EXPECT_TRUE(exists("lab_no_sale_info"));
        EXPECT_FALSE(exists("item_sale_bg"));
        relaunch();
    }
}

// --- businesses ---

TEST_F(MallTest, AVisitRaisesAnAttributeAndBringsAReceipt) {
    open(Businesses,
         "gold: 1500 consumeCount: 3 awareness_attr: 95 awareness_attr_max: 100 logic_attr: 30 "
         "logic_attr_max: 200");
    EXPECT_EQ(text("lab_maxArrtr"), "95/100");
    tap("listView/[1]/btn_confimBuy");
    settle();
    EXPECT_EQ(server()
                  .requests("ConsumeSysEnterpriseRequest")[0]
                  .as<proto::ConsumeSysEnterpriseRequestData>()
                  .enterpriseid(),
              "2");
    EXPECT_EQ(text("CMallTopGradeBuySuccessUI/Label_arrtr_awarensss"), "Awareness 95 (90 + 5)");
    EXPECT_EQ(text("CMallTopGradeBuySuccessUI/Label_arrtr_logic"), "Logic 30 (29 + 1)");
    EXPECT_EQ(text("CMallTopGradeBuySuccessUI/label_arrt_health"), "Health 0");
    tap("CMallTopGradeBuySuccessUI");

    EXPECT_EQ(text("lab_receipt"), "120");
    tap("invoice");
    EXPECT_TRUE(exists("invoice"));
    drag("img_receopt_top", "330,180");
    EXPECT_NE(find("img_receopt_top")->scaleX, 0);
    drag("img_receopt_top", "400,180");
    EXPECT_EQ(find("img_receopt_top")->scaleX, 0);
    tap("invoice");
    EXPECT_FALSE(exists("invoice"));

    tap("bg_analyze");
    EXPECT_EQ(text("lab_maxArrtr"), "30/200");
    EXPECT_EQ(find<engine::LoadingBar>("bar_loading")->percent, 15);
    EXPECT_EQ(text("listView/[0]/company_name"), "Chess club");
}

TEST_F(MallTest, AVisitNeedsGoldAndAVisitLeft) {
    open(Businesses, "gold: 10 consumeCount: 1");
    tap("listView/[0]/btn_confimBuy");
    tap("no_money_dialog");
    player().consumeCount = 0;
    tap("listView/[0]/btn_confimBuy");
    settle();
    EXPECT_EQ(asked("GetAddConsumeCountRequest"), 1u);
    EXPECT_EQ(text("description"), "You have made all your visits for today.");
    EXPECT_EQ(asked("ConsumeSysEnterpriseRequest"), 0u);
    tap("btn_back");  // the wait has ended
    EXPECT_TRUE(exists("mall_entrance"));
}

// --- merchants ---

TEST_F(MallTest, AMerchantMayRewardTheVisit) {
    struct Case {
        int attr, cat;
        bool reward, category;
    };
    open(Stores, "health_attr: 12");
    const host::Reply change = attributeChange("health_attr", 20);
    for (const Case& entry :
         {Case{8, 0, true, false}, {8, 2, true, true}, {3, 1, false, true}, {3, 0, false, false}}) {
        SCOPED_TRACE(testing::Message() << entry.attr << " " << entry.cat);
        const host::Reply visit("GetThirdPartyStoreInfoResponse",
                                R"({"sid": "2", "attr": )" + std::to_string(entry.attr) + R"(, "cat": )" +
                                    std::to_string(entry.cat) + "}");
        server().answer("GetThirdPartyStoreInfoRequest", std::vector{visit, change});
        tap("listView_item/[2]/ btn_experience");
        settle();
        EXPECT_EQ(server()
                      .requests("GetThirdPartyStoreInfoRequest")
                      .back()
                      .as<proto::GetThirdPartyStoreInfoRequestData>()
                      .id(),
                  "3");
        EXPECT_EQ(picture("img_shop_info"), "bg_ext/store_2.jpg");
        EXPECT_EQ(exists("store_reward"), entry.reward);
        if (entry.reward) {
            EXPECT_EQ(text("label_arrt_health"), "Health 20 (12 + 8)");
            tap("store_reward");
        }
        EXPECT_EQ(exists("store_category"), entry.category);
        if (entry.category) tap("store_category");
        tap("btn_back");
        settle();
    }
}

}  // namespace
