/*
 * Buys coins and trades prize points in the shop, with the server accepting, refusing, losing,
 * repeating or holding back its answer. open() signs in a player with exactly the means a test
 * needs and starts the Recharge module on one of its two pages. The tests then compare three
 * things: the orders that went out, the coins on the page and, for diamonds, the call to the
 * analytics service. A sale must change the coins once, however often its order or its answer
 * travels.
 */
#include <algorithm>
#include <map>

#include "core/feature/Views.h"
#include "core/modules/PipeManager.h"
#include "engine/services/Recorder.h"
#include "tests/money/CasinoTest.h"

namespace {

class CoinShopTest : public CasinoTest {
  protected:
    // The values are passed on as the start type of the Recharge module.
    enum Shop { Coins = 1018, Prizes = 1019 };
    void open(Shop shop, const std::string& guest) {
        signIn(guest);
        start(ModuleId::Recharge, shop);
    }
    // Lists the orders in the order they were sent as "type:coins " with a space after each, so
    // two sales for gold and diamonds might read "1:10 2:30 ". Type 1 pays with gold, type 2 with
    // diamonds. Refused and repeated orders are listed too.
    std::string ordered() {
        std::string orders;
        for (const auto& order : allSent<proto::SupplementCoinRequestData>("SupplementCoinRequest"))
            orders += std::to_string(order.type()) + ":" + std::to_string(order.coin()) + " ";
        return orders;
    }
    static bool purchaseWasTold() {
        return std::ranges::any_of(engine::takeCalls(), [](const engine::Call& call) {
            return call.service == "analytics" && call.text.find("GameCoin") != std::string::npos;
        });
    }
};

TEST_F(CoinShopTest, GoldBuysCoins) {
    // One gold short of the price of the second package, to test the limit itself.
    open(Coins, "gold: 99999 coin: 7");
    tap("btn_coin_2");
    EXPECT_EQ(text("label_num") + " " + text("label_gold") + " " + text("label_diamond"), "10 100000 10");
    tap("btn_gold");
    EXPECT_EQ(text("description"), "You don't have enough gold.");
    player().gold = 100000;
    tap("btn_gold");
    settle();
    EXPECT_EQ(ordered(), "1:10 ");
    // 7 coins and the 10 bought. The client adds them itself, as the answer names no new balance.
    EXPECT_EQ(text("label_my_coin"), "17");
    EXPECT_EQ(text("label_coin_value"), "10");
    tap("panel_result");
    EXPECT_FALSE(shown("panel_result"));
}

TEST_F(CoinShopTest, DiamondsBuyCoinsAndOnlyATrueSaleIsCounted) {
    // One diamond short of the 30 that the third package costs.
    open(Coins, "diamond: 29 coin: 7");
    tap("btn_coin_3");
    tap("btn_diamond");
    EXPECT_EQ(text("label_body"), "You don't have enough diamonds for the large coin package.");
    tap("btn_close");
    player().diamond = 30;
    refuse("SupplementCoinRequest", 1026, "ErrorResponse");
    tap("btn_diamond");
    settle();
    EXPECT_EQ(text("label_my_coin"), "7");
    // A refused order must leave no trace in the statistics, or they would count sales that never
    // took place.
    EXPECT_FALSE(purchaseWasTold());

    accept("SupplementCoinRequest");
    tap("btn_diamond");
    settle();
    // The refused order and the accepted one. Only the second adds its coins: 7 + 30 = 37.
    EXPECT_EQ(ordered(), "2:30 2:30 ");
    EXPECT_EQ(text("label_my_coin"), "37");
    EXPECT_TRUE(purchaseWasTold());
}

TEST_F(CoinShopTest, AnAnswerThatIsLostOrRepeatedSellsOnce) {
    open(Coins, "diamond: 30 coin: 7");
    // The answers to the first three orders are lost, so the tap and two retries fail and the
    // third retry gets through.
    server().disturb("SupplementCoinRequest", host::Fault::Drop, 3);
    tap("btn_diamond");
    for (int lost = 1; lost <= 3; ++lost) {
        settle();
        EXPECT_EQ(text("label_my_coin"), "7");
        tap("retry_btn");
    }
    settle();
    // Four orders went out but the coins rise once, from 7 to 12.
    EXPECT_EQ(ordered(), "2:5 2:5 2:5 2:5 ");
    EXPECT_EQ(text("label_my_coin"), "12");
    tap("panel_result");

    // The answer arrives twice. Adding the coins twice would show 22 instead of 17.
    server().disturb("SupplementCoinRequest", host::Fault::Repeat);
    tap("btn_diamond");
    settle();
    EXPECT_EQ(text("label_my_coin"), "17");
}

TEST_F(CoinShopTest, APromptThatHadToQueueDoesntUnlockAPurchase) {
    open(Coins, "diamond: 30");
    // Without gold this brings up a first text; the next one has to wait behind it.
    tap("btn_gold");
    feature::showPrompt("ERROR_1019");
    // Holding the answer keeps the purchase open while the texts change. If the second text
    // released the page, another tap could order again.
    server().disturb("SupplementCoinRequest", host::Fault::Hold);
    tap("btn_diamond");
    ASSERT_TRUE(server().waitFor("SupplementCoinRequest"));
    tick(4);  // the second text has taken the place of the first
    EXPECT_EQ(text("description"), "You don't have enough of it.");
    EXPECT_FALSE(game().tap("btn_diamond").ok);
    server().release();
    settle();
    EXPECT_EQ(ordered(), "2:5 ");
}

TEST_F(CoinShopTest, EachPrizeHasItsPrice) {
    server().answer("PrizeExchangeRequest", "PrizeExchangeResponse", R"({"item": {"itemid": 10103}})");
    open(Prizes, "");
    int number = 0;
    for (const int price : {200, 50, 20}) {
        const std::string panel = "panel_bg" + std::to_string(++number);
        tap("btn_coin_" + std::to_string(number));
        // One point short, so the tap must end at the panel and send nothing.
        player().prizeCode = price - 1;
        tap(panel + "/btn_diamond");
        EXPECT_TRUE(shown("panel_noprize"));
        tap("panel_noprize");
        // The requests of the earlier prizes are still counted: 0, 1, then 2.
        EXPECT_EQ(asked("PrizeExchangeRequest"), number - 1u);

        player().prizeCode = price;
        tap(panel + "/btn_diamond");
        settle();
        const auto sent = allSent<proto::PrizeExchangeRequestData>("PrizeExchangeRequest");
        ASSERT_EQ(sent.size(), static_cast<std::size_t>(number));
        // The prizes count from 1 on the page and from 0 in the request.
        EXPECT_EQ(sent.back().type(), number - 1);
        EXPECT_EQ(text("itemName"), "Friendship card");
        EXPECT_EQ(text("label_my_coin"), std::to_string(price));
        tap("panel_result");
    }
}

TEST_F(CoinShopTest, ThePlayersOwnPagesGetThePlayerBack) {
    signIn();
    // Names the module to return to. The page then opens inside second_view, and the back button
    // leads to Personal instead of the casino.
    const std::map<std::string, int> wayBack{{"type", ModuleId::Personal}, {"subType", 1}};
    PipeManager::getInstance().startUpModule(ModuleId::Recharge, &wayBack, Coins);
    EXPECT_TRUE(exists("second_view/coin_shop"));
    tap("btn_back");
    EXPECT_EQ(modules(), std::vector{int{ModuleId::Personal}});
}

}  // namespace
