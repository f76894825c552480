#include "Assn.pb.h"
#include "Item.pb.h"
#include "league/market/MarketScreen.h"
#include "tests/league/LeagueGame.h"

namespace {

class MarketTest : public LeagueGame {
  protected:
    void openMarket(const std::string& button, const std::string& fields = "diamond: 300 gold: 20000") {
        open("level: 10 assn: 1 " + fields);
        tap("enter_league");
        tap("consignment_market");
        tapAndWait(button);
    }
    void choose(const std::string& kind) {
        tap("btn_filter");
        tap(kind);
    }
};

TEST_F(MarketTest, TheEntranceNamesTheLeague) {
    openMarket("btn_backtoleague");
    tap("consignment_market");
    EXPECT_EQ(text("dec_label"), "Members of the league Mecha Impact trade with the whole city here.");
}

TEST_F(MarketTest, TimeIsToldInWholeDays) {
    signIn();
    const std::pair<int, std::string> cases[] = {
        {86399, "Ends today"}, {86400, "Days left: 1"}, {3 * 86400, "Days left: 3"}};
    for (const auto& [seconds, words] : cases) EXPECT_EQ(timeLeftText(seconds), words);
}

TEST_F(MarketTest, OffersAreFilteredAndSearched) {
    openMarket("btn_buy");
    EXPECT_EQ(rows("item_list"), 3);
    choose("btn_weapon");
    EXPECT_EQ(rows("item_list"), 1);
    EXPECT_EQ(text("item_list/[0]/itme_name"), "Tide cannon");
    EXPECT_EQ(find<engine::TextField>("search_input")->placeholder, "Weapons");
    choose("btn_housing");
    EXPECT_EQ(text("item_list/[0]/itme_name"), "Four-poster bed");
    type("search_input", "cann");
    tap("btn_search");
    EXPECT_EQ(text("item_list/[0]/itme_name"), "Tide cannon");
    choose("btn_crystal");
    EXPECT_EQ(text("item_list/[0]/itme_name"), "Clear crystal");
    EXPECT_EQ(find<engine::TextField>("search_input")->text(), "");
    tap("btn_search");
    EXPECT_EQ(rows("item_list"), 3);
}

TEST_F(MarketTest, AnOfferOfAFilteredListIsBought) {
    openMarket("btn_buy");
    choose("btn_weapon");
    server().answer("BuyConsignmentRequest",
                    std::vector<host::Reply>{host::Reply("ServerResponse"), attributeChange("diamond", 200)});
    tap("item_list/[0]");
    EXPECT_EQ(text("buyinfo_label"), "Pay 100 diamonds to Milo for: Tide cannon?");
    tapAndWait("btn_confrimbuy");
    const auto request = sent<proto::BuyConsignmentRequestData>("BuyConsignmentRequest");
    EXPECT_EQ(request.id(), "o3");
    EXPECT_EQ(request.itemid(), 61002);
    EXPECT_EQ(request.price(), 100);
    EXPECT_EQ(text("market_receipt/surplus_label"), "You have 200 diamonds left.");
    tap("market_receipt");
    EXPECT_EQ(text("diamond_label"), "200");
    EXPECT_EQ(rows("item_list"), 2);
    EXPECT_EQ(text("item_list/[1]/itme_name"), "Four-poster bed");
}

TEST_F(MarketTest, WhatCannotBeBoughtStaysOnOffer) {
    openMarket("btn_buy");
    tap("item_list/[1]");  // for 500
    tapAndWait("btn_confrimbuy");
    EXPECT_EQ(asked("BuyConsignmentRequest"), 0u);
    tap("tip2_ui/btn_close");

    refuse("BuyConsignmentRequest", 1001);
    tap("item_list/[0]");
    tapAndWait("btn_confrimbuy");
    EXPECT_EQ(asked("BuyConsignmentRequest"), 1u);
    EXPECT_FALSE(exists("market_receipt"));
    EXPECT_EQ(rows("item_list"), 3);
}

TEST_F(MarketTest, AnItemIsPutUpForSale) {
    openMarket("btn_sale");
    tapAndWait("btn_sell");
    EXPECT_EQ(sent<proto::GetItemListRequestData>("GetItemListRequest").itemtype(), 1);
    refuse("GetItemListRequest", 1026, "ErrorResponse");
    tapAndWait("btn_battle");  // can be touched again
    tick(4);
    server().answer("GetItemListRequest", "GetItemListResponse", R"({"items": [
        {"id": "a", "itemid": 10134}, {"id": "b", "itemid": 61002}, {"id": "c", "itemid": 61002}, {"id": "d", "itemid": 1}]})");
    tapAndWait("btn_battle");
    EXPECT_EQ(lastSent<proto::GetItemListRequestData>("GetItemListRequest").itemtype(), 3);
    EXPECT_EQ(picture("btn_battle"), "league_item_bg2.png");
    ASSERT_EQ(rows("item_list"), 2);  // neither what the market doesn't take nor what nobody knows

    tap("item_list/[1]/btn_confirmsale");
    EXPECT_EQ(text("item_name"), "Tide cannon");
    slide("price_slider", 0);  // nobody could buy it
    EXPECT_FALSE(canTouch("btn_confirmsale"));
    slide("price_slider", 37);
    EXPECT_EQ(text("price_label"), "185");
    tapAndWait("btn_confirmsale");
    const auto request = sent<proto::SetConsignmentRequestData>("SetConsignmentRequest");
    EXPECT_EQ(request.id(), "c");
    EXPECT_EQ(request.itemid(), 61002);
    EXPECT_EQ(request.price(), 18500);
    EXPECT_EQ(text("description"), "Tide cannon is now on sale.");
    EXPECT_TRUE(exists("market_own_offers"));
    EXPECT_EQ(asked("GetPlayerConsignmentRequest"), 2u);
}

TEST_F(MarketTest, NothingIsSoldTwice) {
    openMarket("btn_sale");
    tapAndWait("btn_sell");
    tap("item_list/[0]/btn_confirmsale");
    refuse("GetPlayerConsignmentRequest", 1026, "ErrorResponse");
    tapAndWait("btn_confirmsale");
    EXPECT_EQ(asked("SetConsignmentRequest"), 1u);
    EXPECT_TRUE(exists("btn_backtoleague"));
}

TEST_F(MarketTest, WhoCannotPayTheFeeSellsNothing) {
    openMarket("btn_sale", "gold: 19999");
    tapAndWait("btn_sell");
    tap("item_list/[0]/btn_confirmsale");
    tapAndWait("btn_confirmsale");
    EXPECT_EQ(text("description"), "You need 20000 gold to put something up for sale.");
    EXPECT_EQ(asked("SetConsignmentRequest"), 0u);
}

TEST_F(MarketTest, ThereIsRoomForThreeOffers) {
    server().answer("GetPlayerConsignmentRequest", "GetPlayerConsignmentResponse", R"({"consignment": [
        {"id": "a", "itemid": 20001}, {"id": "b", "itemid": 20002}, {"id": "c", "itemid": 20003}]})");
    openMarket("btn_sale");
    const auto sell = find<engine::Button>("btn_sell");
    EXPECT_EQ(sell->normalImage, "league_sale_item.png");
    tap("btn_sell");
    EXPECT_FALSE(exists("league_warehouse"));

    refuse("CancelConsignmentRequest", 1001);
    tapAndWait("item_list/[1]/btn_stopsale");
    EXPECT_EQ(rows("item_list"), 3);
    accept("CancelConsignmentRequest");
    tapAndWait("item_list/[1]/btn_stopsale");
    EXPECT_EQ(lastSent<proto::CancelConsignmentRequestData>("CancelConsignmentRequest").id(), "b");
    EXPECT_EQ(text("count_label"), "On sale: 2 of 3");
    EXPECT_EQ(text("item_list/[1]/item_name"), "Chess table");
    EXPECT_EQ(sell->normalImage, "");
    for (int i = 0; i < 2; ++i) tapAndWait("item_list/[0]/btn_stopsale");
    EXPECT_TRUE(shown("sale_item_info1"));
    tap("btn_sell");
    EXPECT_TRUE(exists("league_warehouse"));
}

}  // namespace
