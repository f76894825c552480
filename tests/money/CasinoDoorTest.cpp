/*
 * Checks the ways into the casino's games and out of them: the level each one asks for, the trip
 * to the coin shop and back, and the start request that comes before a game. The start type given
 * to visit() or start() selects the page that opens, such as 1001 for the escape game's entry and
 * 1003 for the pond's. Most checks go through taps, and the last test sends a notification
 * straight to the module's facade. Changes to player() take effect in the running client without a
 * new sign-in.
 */
#include "money/casino/CEscapeGameModuleFacade.h"
#include "money/casino/CasinoProxies.h"
#include "tests/money/CasinoTest.h"

namespace {

TEST_F(CasinoTest, EachGameOpensAtItsLevel) {
    visit(0, "level: 1");
    tap("roomEscapeButton");
    EXPECT_EQ(text("description"), "Reach level 8 to open: Escape game");
    for (const auto& [button, tip] :
         {std::pair{"fishTreasureButton", "Reach level 6 to open: Treasure fishing"},
          {"cowRunButton", "Reach level 5 to open: Bull race"}}) {
        tap(button);
        EXPECT_EQ(text("panel_leavel1/label_content"), tip);
        tap("panel_leavel1");
        EXPECT_FALSE(shown("panel_leavel1"));
    }

    // Level 8 is the highest of the three limits (8, 6 and 5), so all three doors must open now.
    player().level = 8;
    for (const auto& [button, page] : {std::pair{"roomEscapeButton", "escape_entry"},
                                       {"fishTreasureButton", "fishing_entry"},
                                       {"cowRunButton", "bull_race"}}) {
        tap(button);
        EXPECT_TRUE(exists(page)) << page;
        tap("btn_back");
        tick(1);
    }
    tap("btn_doorLayer_back");
    EXPECT_TRUE(modules().empty());
}

TEST_F(CasinoTest, WhoBuysCoinsComesBackToTheSamePlace) {
    signIn(Guest);
    for (const auto& [startType, button, page] : {std::tuple{1000, "supplementButton", "casino"},
                                                  {1000, "prizesExchangeButton", "casino"},
                                                  {1001, "btn_charge", "escape_entry"},
                                                  {1003, "btn_charge", "fishing_entry"}}) {
        // Start type 1000 leads to the casino itself, so the way back must remember the page and
        // not just the module.
        start(ModuleId::EscapeGame, startType);
        tick(1);
        tap(button);
        // The shop takes the place of the casino in the list of modules instead of lying on top of
        // it. Going back therefore has to start the casino anew with the same start type.
        EXPECT_EQ(modules(), std::vector{int{ModuleId::Recharge}});
        EXPECT_FALSE(exists(page));
        tap("btn_back");
        EXPECT_EQ(modules(), std::vector{int{ModuleId::EscapeGame}});
        EXPECT_TRUE(exists(page)) << page;
    }
}

TEST_F(CasinoTest, AGameStartsOnlyWhenTheServerHasTakenTheCoin) {
    for (const auto& [startType, game, type] :
         {std::tuple{1001, "escape_game", 2}, {1003, "fishing_pond", 1}}) {
        SCOPED_TRACE(game);
        visit(startType);
        // A refusal may come as an ErrorResponse or as a ServerResponse with an error code.
        // Neither may open the game, and the entry page must stay usable for the next try.
        for (const char* refusal : {"ErrorResponse", "ServerResponse"}) {
            refuse("GameStartRequest", 1026, refusal);
            tap("btn_enter");
            settle();
            EXPECT_FALSE(exists(game));
        }
        accept("GameStartRequest");
        tap("btn_enter");
        settle();
        EXPECT_TRUE(exists(game));
        // The refused tries were sent too, so the last request is the one to look at. The type
        // differs from the start type: 1001 asks for type 2, 1003 for type 1.
        EXPECT_EQ(lastSent<proto::GameStartRequestData>("GameStartRequest").type(), type);
    }
}

TEST_F(CasinoTest, WithoutRoundsOrCoinsNobodyIsAsked) {
    visit(1001);
    // One counter limits both games. The escape game answers with a text, the pond with a panel.
    player().fishCount = 0;
    tap("btn_enter");
    EXPECT_EQ(text("description"), "You have no escape games left today.");
    start(ModuleId::EscapeGame, 1003);
    tap("btn_enter");
    EXPECT_TRUE(shown("panel_notimes"));
    tap("panel_notimes");

    // With a round left, the coins are the next hurdle, and the panel that appears leads to the
    // shop.
    player().fishCount = 1;
    player().coin = 0;
    tap("btn_enter");
    EXPECT_TRUE(shown("panel_supple"));
    // Counts over all three taps: each was stopped in the client before a request went out.
    EXPECT_EQ(asked("GameStartRequest"), 0u);
    tap("suppleCoinBtn");
    EXPECT_TRUE(exists("coin_shop"));
}

TEST_F(CasinoTest, AnAwardNamesOnlyWhatItGives) {
    visit(0);
    // The notification carries a pointer to this local, which stays alive past settle().
    const CasinoAward won{.type = 1, .gold = 500};
    CoreMVC::Facade::getInstance("CEscapeGameModuleFacade")->sendNotification(CasinoNote::Award, &won);
    settle();
    const auto award = sent<proto::CasinoAwardRequestData>("CasinoAwardRequest");
    EXPECT_EQ(award.gold(), 500);
    // A field that was not filled in reads as 0.
    EXPECT_EQ(award.credit(), 0);
}

}  // namespace
