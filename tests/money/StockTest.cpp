
/*
 * Trades shares and bets on them through the pages of the stock module, from the opening hours at
 * the entrance to the chart of the last prices. stock() writes one company as JSON, and answer()
 * hands a list of them to the test server. The open...() helpers set that answer before the tap
 * that asks for it, then settle. Amounts are typed in whole lots of 100 shares, or in units of
 * 100000 gold for a bet, and the tests compare the request, the text shown and the numbers left on
 * the page.
 */
#include "Finance.pb.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "engine/scene/Line.h"
#include "engine/ui/Widgets.h"
#include "tests/support/GameTest.h"

namespace {

using Modules = std::vector<int>;

// The ids are made from the name, "e-Ben" for the company and "b-Ben" for its owner, so that a
// mix-up shows in a request. The price is 40 and 450 shares are on offer; "time" is 1 for kind 1
// and 0 for kind 2.
std::string stock(const std::string& name, int type, int held) {
    return R"({"enterpriseid": "e-)" + name + R"(", "enterpriseName": ")" + name +
           R"(", "enterpriseLevel": 2, "employees": 5, "receptionNum": 80, "stockValue": 30, "time": )" +
           std::to_string(type == 1) + R"(, "price": 40, "lastStockNum": 450, "bossid": "b-)" + name +
           R"(", "stockType": )" + std::to_string(type) + R"(, "stockNum": )" + std::to_string(held) + "}";
}

class StockTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        // The market must be open, or most pages wouldn't appear. The base class sets up first, so
        // that this time is the one that stays.
        setClock(10, 0);
    }
    // The default player has a company, just enough logic (50) to trade and 300000 gold.
    void open(const std::string& player = "logic_attr: 50 gold: 300000") {
        signIn("level: 20 enterprise: 'p1:1' " + player);
        start(ModuleId::Stock);
        tick(0.2f);
    }
    // Request and response share the name in front, so "GetStockList" serves for both.
    void answer(const std::string& what, const std::string& stocks) {
        server().answer(what + "Request", what + "Response", R"({"stocks": [)" + stocks + "]}");
    }
    void openHoldings(const std::string& stocks) {
        open();
        answer("GetMyStockList", stocks);
        tap("btn_my_stock");
        settle();
    }
    void openBets(const std::string& player = "logic_attr: 50 gold: 300000") {
        open(player);
        answer("GetGambleStockList", stock("Ada", 1, 0) + "," + stock("Ben", 2, 0));
        tap("btn_VS");
        settle();
    }
    // The way to the offers leads through the second card on the page of holdings, which is empty
    // here.
    void openOffers() {
        openHoldings("");
        answer("GetStockList", stock("Ada", 1, 0) + "," + stock("Ben", 2, 0));
        tap("stack_bg_2");
        settle();
    }
};

// --- the entrance ---

TEST_F(StockTest, OpensFromNineToFour) {
    struct Case {
        int hour, minute;
        bool open;
    };
    open();
    // The minute before nine and the minute after four are closed, while 16:00 itself still counts
    // as open. The open case comes last because it leaves the entrance page.
    for (const Case entry : {Case{8, 59, false}, Case{16, 1, false}, Case{16, 0, true}}) {
        setClock(entry.hour, entry.minute);
        tap("btn_my_stock");
        settle();
        EXPECT_EQ(exists("tip5_ui"), !entry.open);
        EXPECT_EQ(exists("my_stocks"), entry.open);
        // The notice has to go before the button behind it can be tapped again.
        if (!entry.open) tap("btn_close");
    }
}

TEST_F(StockTest, OnlyTheOwnerOfACompanyBets) {
    // An enterprise of '0' means no company. The check happens in the client, so no list is asked
    // for.
    signIn("level: 20 enterprise: '0'");
    start(ModuleId::Stock);
    tick(0.2f);
    tap("btn_VS");
    settle();
    EXPECT_EQ(asked("GetGambleStockListRequest"), 0u);
    EXPECT_EQ(text("description"), "You don't own a company yet.");
}

TEST_F(StockTest, AnEmptyMarketIsNotShown) {
    open();
    answer("GetGambleStockList", "");
    // An empty list must end each try with the text and without the page of bets.
    for (int times = 0; times < 2; ++times) {  // the second while the first still speaks
        tap("btn_VS");
        settle();
        EXPECT_EQ(text("description"), "No shares are on offer now.");
    }
    tap("btn_doorLayer_back");  // the wait has ended
    EXPECT_TRUE(modules().empty());
}

// --- the player's shares ---

TEST_F(StockTest, SortsTheSharesByKind) {
    struct Case {
        std::string stocks;
        const char* panel;
        const char* original;  // the company on its card; null: none
        const char* issued;
    };
    // A share of kind 1 goes on the first card and one of kind 2 on the second. Two shares of kind
    // 2 fill both: Ben keeps the second card and Cleo gets the first. Three shares fit no layout,
    // so both cards stay empty. panel_1 appears whenever the first card is filled, panel_3
    // otherwise.
    const Case cases[] = {
        {"", "panel_3", nullptr, nullptr},
        {stock("Ada", 1, 500), "panel_1", "Ada", nullptr},
        {stock("Ben", 2, 300), "panel_3", nullptr, "Ben"},
        {stock("Ada", 1, 500) + "," + stock("Ben", 2, 300), "panel_1", "Ada", "Ben"},
        {stock("Ben", 2, 300) + "," + stock("Cleo", 2, 500), "panel_1", "Cleo", "Ben"},
        {stock("A", 1, 1) + "," + stock("B", 2, 2) + "," + stock("C", 2, 3), "panel_3", nullptr, nullptr},
    };
    for (const Case& entry : cases) {
        SCOPED_TRACE(entry.stocks);
        openHoldings(entry.stocks);
        EXPECT_TRUE(exists(entry.panel));
        // A null name in the case means that the card must be hidden.
        EXPECT_EQ(shown("stack_have"), entry.original != nullptr);
        EXPECT_EQ(shown("stack_have_2"), entry.issued != nullptr);
        if (entry.original) {
            EXPECT_EQ(text("lab_company_o"), entry.original);
        }
        if (entry.issued) {
            EXPECT_EQ(text("lab_compny_f"), entry.issued);
        }
        // Each case needs a fresh client, and the clock has to be set again for it.
        relaunch();
        setClock(10, 0);
    }
}

TEST_F(StockTest, SellsLotsOfTheSharesOnShow) {
    // Ben's 250 shares make two whole lots, with 50 left over that can't be sold as a lot.
    openHoldings(stock("Ada", 1, 500) + "," + stock("Ben", 2, 250));
    tap("stack_bg_2");
    EXPECT_EQ(picture("stack_bg_2"), "stack_select_s.png");
    EXPECT_EQ(picture("stack_bg_1"), "stack_select_n.png");
    EXPECT_EQ(text("companyName"), "Ben");

    tap("sale_btn");
    EXPECT_EQ(text("label_max"), "250");
    // Five lots are cut down to the two that the player holds.
    type("inputPrice", "5");
    EXPECT_EQ(text("inputPrice"), "2");
    slide("sale_slider", 100);
    EXPECT_EQ(text("inputPrice"), "2");
    // The slider stops at one lot when selling, so a sale of nothing can't be chosen.
    slide("sale_slider", 0);
    EXPECT_EQ(text("inputPrice"), "1");
    type("inputPrice", "2");
    // The answer comes twice, but the shares may go down once: 250 - 200 = 50. Taking them off
    // again would fall below zero.
    server().disturb("SellStockRequest", host::Fault::Repeat);
    tap("btn_confrim_sale");
    settle();

    const auto sale = sent<proto::SellStockRequestData>("SellStockRequest");
    // Joins the number of shares and both ids, so one comparison covers them: two lots are sent as
    // 200 shares.
    EXPECT_EQ(sale.stocknum() + sale.enterpriseid() + sale.bossid(), "200e-Benb-Ben");
    // 200 shares at 40 gold each.
    EXPECT_EQ(text("description"), "Ben: you sold 200 shares for 8000 gold.");
    EXPECT_EQ(text("stack_have_2"), "50 shares");
    // Opening the sale again shows that it starts from the new number of shares, not from the old
    // 250.
    tap("sale_btn");
    EXPECT_EQ(text("label_max"), "50");
}

TEST_F(StockTest, ARefusedSaleKeepsTheShares) {
    openHoldings(stock("Ada", 1, 500));
    // The number on the card may change only after the server has agreed, so it must still be 500
    // here.
    refuse("SellStockRequest", 1093);
    tap("sale_btn");
    tap("btn_confrim_sale");
    settle();
    EXPECT_EQ(text("stack_have"), "500 shares");
    EXPECT_EQ(text("description"), "You can't trade this stock again yet.");
}

TEST_F(StockTest, SellingTakesAClearHeadAndNoBan) {
    openHoldings(stock("Ada", 1, 500));
    // One point below the 50 that trading takes, and a ban on top. The ban is checked first: its
    // text appears, and the offer to train does not.
    player().logic_attr = 49;
    player().addBuff(effect("14", "41"));
    tap("sale_btn");
    EXPECT_TRUE(exists("description"));
    EXPECT_FALSE(exists("logic_dialog"));

    // With the ban gone, the weak logic is the one thing left in the way.
    player().buffs.clear();
    tap("sale_btn");
    // Moving to the business district needs the list of companies. If that is refused, the player
    // stays here and the dialog must still work for a second try.
    refuse("GetEnterpriseListRequest", 1026, "ErrorResponse");
    tap("logic_dialog/btn_confirm");
    settle();
    EXPECT_EQ(modules(), Modules{ModuleId::Stock});  // where the player can go on
    server().answer("GetEnterpriseListRequest", "GetEnterpriseListResponse", "{}");
    tap("logic_dialog/btn_confirm");
    settle();
    EXPECT_EQ(modules(), Modules{ModuleId::CBD});
}

// --- the market ---

TEST_F(StockTest, BuysLotsOfTheChosenShares) {
    openOffers();
    // The mark for new shares follows "time", which stock() sets to 1 for Ada and 0 for Ben.
    EXPECT_TRUE(shown("listView/[0]/lab_new"));
    EXPECT_FALSE(shown("listView/[1]/lab_new"));
    EXPECT_EQ(text("listView/[1]/price_today"), "Today: 40");
    tap("listView/[1]/item_bg");
    // Choosing a row must also take the mark off the row chosen before.
    EXPECT_EQ(picture("listView/[0]/item_bg"), "stack_select_1_n.png");
    EXPECT_EQ(picture("listView/[1]/item_bg"), "stack_select_1_s.png");
    EXPECT_EQ(text("companyName"), "Ben");

    tap("btn_buy_stock");
    // Unlike a sale, a purchase can be slid down to no lots at all: one percent of four lots is
    // less than one.
    slide("sale_slider", 1);
    EXPECT_EQ(text("inputPrice"), "0");
    // 450 shares on offer allow four whole lots. The gold is no limit here, as a lot costs 4000 of
    // the 300000.
    type("inputPrice", "9");
    EXPECT_EQ(text("inputPrice"), "4");
    type("inputPrice", "2");
    tap("btn_confrim_sale");
    // The server sends two messages for one request: the consent and the player's new gold.
    server().answer("BuyStockRequest",
                    std::vector<host::Reply>{{"ServerResponse"}, attributeChange("gold", 70)});
    tap("purchase_dialog/btn_confirm");
    settle();

    const auto purchase = sent<proto::BuyStockRequestData>("BuyStockRequest");
    EXPECT_EQ(purchase.stocknum(), 200);
    EXPECT_EQ(purchase.enterpriseid() + purchase.bossid(), "e-Benb-Ben");
    EXPECT_EQ(text("description"), "Ben: you bought 200 shares for 8000 gold.");
    // 450 on offer less the 200 bought.
    EXPECT_EQ(text("label_last"), "250 shares");
    // The gold comes from the server's message. Working it out in the client would give 292000.
    EXPECT_EQ(text("lab_cash_god"), "70");
    EXPECT_FALSE(exists("purchase_dialog"));
    EXPECT_FALSE(exists("purchase_amount"));
}

TEST_F(StockTest, BetsOnARiseOrAFall) {
    openBets();
    struct Case {
        const char* button;
        int type;
        const char* shown;
    };
    for (const Case entry : {Case{"btn_up", 0, "You bet 300000 gold that Ada will rise."},
                             Case{"btn_down", 1, "You bet 300000 gold that Ada will fall."}}) {
        // sent() should see the bet of this round and not the one before.
        server().forgetRequests();
        tap("btn_buy_stock");
        // Three units are 300000 gold, exactly all the player has, which is still allowed. The
        // balance doesn't move in the client, so the second bet can be as high.
        type("inputPrice", "3");
        tap("btn_confrim_sale");
        tap(entry.button);
        settle();
        const auto bet = sent<proto::GambleStockRequestData>("GambleStockRequest");
        EXPECT_EQ(bet.type(), entry.type);
        EXPECT_EQ(bet.gold(), 300000);
        EXPECT_EQ(bet.enterpriseid() + bet.bossid(), "e-Adab-Ada");
        EXPECT_EQ(text("description"), entry.shown);
        EXPECT_FALSE(exists("stake_amount"));
        // Lets the text of this bet go away, so the next round reads its own.
        tick(3.5f);
    }
}

TEST_F(StockTest, AStakeIsLimited) {
    openBets();
    tap("btn_buy_stock");
    for (const auto& [percent, units] :
         std::vector<std::pair<int, const char*>>{{37, "37"}, {39, "38"}, {100, "100"}, {0, "1"}}) {
        // The stake runs from 1 to 100 units. The slider at 0 still gives 1, so a bet is never
        // empty.
        slide("sale_slider", percent);
        EXPECT_EQ(text("inputPrice"), units) << percent;
    }
    // Typed numbers are held to the same upper limit as the slider.
    type("inputPrice", "150");
    EXPECT_EQ(text("inputPrice"), "100");
    // Four units are 400000 gold against the 300000 owned. The field accepts them, and the check
    // comes with the choice of rise or fall.
    type("inputPrice", "4");  // more than the player owns
    tap("btn_confrim_sale");
    tap("btn_up");
    settle();
    EXPECT_EQ(text("description"), "You don't have that much gold.");
    // The dialog stays open after the refusal, so the player can still change their mind.
    EXPECT_TRUE(exists("bet_dialog"));
    EXPECT_EQ(asked("GambleStockRequest"), 0u);
}

TEST_F(StockTest, ARunningBetOrADimHeadForbidsAnother) {
    openBets("logic_attr: 50");
    // The effect stands for a bet that is still running.
    player().addBuff(effect("15", "41"));
    tap("btn_buy_stock");
    EXPECT_EQ(text("description"), "You already bet on this stock.");
    EXPECT_FALSE(exists("stake_amount"));

    // The effect is still there, yet the offer to train appears: for bets the logic is checked
    // first, while for sales the ban comes first.
    player().logic_attr = 49;
    tap("btn_buy_stock");
    tap("tip3_ui/btn_confirm");
    settle();
    EXPECT_EQ(modules(), Modules{ModuleId::CBD});
}

// --- the trend ---

TEST_F(StockTest, DrawsTheTrendOfSevenDays) {
    struct Case {
        std::vector<int> prices;
        std::size_t lines;
        std::vector<float> heights;  // of the dots, as shares of the chart's height
    };
    // The chart grows with the highest price. With 55 its top is 60, so 10 lies at 10/60; with 120
    // the top is 120 and 60 lies in the middle. A price of 0 sits on the bottom line. Six prices
    // or none draw nothing, as the chart needs seven.
    const Case cases[] = {
        {{10, 20, 30, 40, 50, 55, 0},
         6,
         {10 / 60.f, 20 / 60.f, 30 / 60.f, 40 / 60.f, 50 / 60.f, 55 / 60.f, 0}},
        {{120, 60, 0, 0, 0, 0, 0}, 6, {1, 0.5f, 0, 0, 0, 0, 0}},
        {{10, 20, 30, 40, 50, 55}, 0, {}},
        {{}, 0, {}},
    };
    openBets();
    for (const Case& entry : cases) {
        proto::GetStockTrendResponseData reply;
        reply.set_token("T");
        for (const int price : entry.prices) {
            // The prices travel as text, so the client has to turn them into numbers.
            auto* day = reply.add_trend();
            day->set_name("day");
            day->set_value(std::to_string(price));
        }
        server().answer("GetStockTrendRequest", host::Answer(reply));
        tap("btn_stockstep");
        settle();

        const auto chart = find("img_step_bg");
        std::vector<std::shared_ptr<engine::Line>> lines;
        std::vector<engine::Point> dots;
        // Lines and dots are laid beside the chart's picture, not inside it, so they are looked
        // for among the children of its parent. The dots are told from other pictures by their
        // image.
        for (const auto& child : chart->parent()->children()) {
            if (auto line = std::dynamic_pointer_cast<engine::Line>(child)) lines.push_back(line);
            const auto picture = std::dynamic_pointer_cast<engine::ImageView>(child);
            if (picture && picture->image() == "stack_point.png") dots.push_back(picture->position());
        }
        ASSERT_EQ(lines.size(), entry.lines);
        // The loop below reads heights by the index of the dot and lines by the index before it,
        // so the sizes must match first.
        ASSERT_EQ(dots.size(), entry.heights.size());
        for (std::size_t day = 0; day < dots.size(); ++day) {
            const auto [width, height] = chart->size();
            // The days run from right to left in steps of an eighth of the width: the first lies
            // 1/8 left of the chart's position, the seventh 7/8.
            EXPECT_FLOAT_EQ(dots[day].x, chart->position().x - width * (day + 1) / 8);
            EXPECT_FLOAT_EQ(dots[day].y, chart->position().y + height * entry.heights[day]);
            if (day > 0) {
                EXPECT_EQ(lines[day - 1]->to.y, dots[day].y);
            }
        }
        // A tap closes the chart, which the next case relies on to open it anew.
        tap("stock_trend");
        EXPECT_FALSE(exists("stock_trend"));
    }
    // Nothing was chosen on the page of bets, so the first company of the list is the one asked
    // about.
    EXPECT_EQ(allSent<proto::GetStockTrendRequestData>("GetStockTrendRequest").at(0).bossid(), "b-Ada");
}

}  // namespace
