#include "Government.pb.h"
#include "core/modules/ModuleId.h"
#include "explore/guildhall/Charity.h"
#include "tests/support/GameTest.h"

namespace {

class GuildhallTest : public GameTest {
  protected:
    void open(const std::string& button, const std::string& player = "level: 10 gold: 2000000") {
        signIn(player);
        start(ModuleId::Guildhall);
        settle();
        enter(button);
    }
    void enter(const std::string& button) {
        tap(button);
        settle();
        if (exists("introduction")) tap("introduction");
    }
    void haveMedals(int count) {
        server().answer("GetItemCountRequest", "GetItemCountResponse",
                        R"({"count": )" + std::to_string(count) + "}");
    }
};

// --- medals ---

TEST_F(GuildhallTest, EachPageTakesItsOwnMedalsAndNumberOfThem) {
    struct Case {
        const char *door, *tab;
        int price, itemId, type;
        const char* tooFew;
    };
    const Case cases[] = {
        {"btn_1", "", 1, 50000, 0, "You don't have enough youth medals."},
        {"btn_1", "btn_select", 10, 50000, 1, "You don't have enough youth medals."},
        {"btn_2", "", 1, 50002, 0, "You don't have enough stone medals."},
        {"btn_2", "btn_2", 20, 50002, 3, "You don't have enough stone medals."},
        {"btn_2", "btn_3", 30, 50002, 4, "You don't have enough stone medals."},
        {"btn_3", "", 1, 50001, 0, "You don't have enough culture medals."},
        {"btn_3", "btn_select", 30, 50001, 2, "You don't have enough culture medals."},
    };
    signIn();
    for (const Case& page : cases) {
        SCOPED_TRACE(std::string(page.door) + " " + page.tab);
        for (const int missing : {1, 0}) {
            haveMedals(page.price - missing);
            server().forgetRequests();
            start(ModuleId::Guildhall);
            settle();
            enter(page.door);
            if (*page.tab) enter(page.tab);
            tap("btn_panel");
            settle();
            const auto sent = allSent<proto::ItemExchangeRequestData>("ItemExchangeRequest");
            ASSERT_EQ(sent.size(), missing ? 0u : 1u);
            if (missing) {
                EXPECT_EQ(text("description"), page.tooFew);
            } else {
                const auto& exchange = sent[0];
                EXPECT_EQ(exchange.itemid(), page.itemId);
                EXPECT_EQ(exchange.type(), page.type);
                EXPECT_EQ(text("label_my_youth"), "0");
            }
            tick(10);  // prompts go
        }
    }
}

TEST_F(GuildhallTest, ARefusedExchangeCostsNothing) {
    refuse("GetItemCountRequest", 1026, "ErrorResponse");
    refuse("ItemExchangeRequest", 1026);
    open("btn_1");
    haveMedals(3);
    tap("btn_panel");  // asks for their number again
    settle();
    EXPECT_EQ(asked("ItemExchangeRequest"), 0u);
    tap("btn_panel");
    settle();
    EXPECT_EQ(text("label_my_youth"), "3");
    EXPECT_NE(text("description"), "Your credit has risen.");
    tap("btn_how_get");
    tap("medal_help");
    tap("btn_back");
    EXPECT_TRUE(exists("btn_4"));
}

TEST_F(GuildhallTest, NobodyExchangesMedalsForTheHomeTheyHave) {
    signIn();
    for (const auto& [house, manor, villa] :
         {std::tuple{10, false, true}, {9, true, false}, {1, true, true}}) {
        player().houses = house;
        start(ModuleId::Guildhall);
        enter("btn_2");
        EXPECT_EQ(canTouch("btn_3"), manor) << house;
        EXPECT_TRUE(canTouch("btn_2"));
        start(ModuleId::Guildhall);
        enter("btn_3");
        EXPECT_EQ(canTouch("btn_select"), villa) << house;
    }
}

// --- charity ---

TEST_F(GuildhallTest, ADonationEarnsCreditAndPerhapsAWeapon) {
    open("btn_4");
    EXPECT_EQ(text("label_cash"), "200W");
    EXPECT_EQ(text("label_award_promoptinfo"), "At 100000 gold in all you get a weapon: Set weapon.");
    tap("btn_6");
    EXPECT_FALSE(canTouch("btn_6"));
    EXPECT_TRUE(canTouch("btn_1"));
    EXPECT_EQ(text("donation_description"), "Animal shelter: your donation earns 150 credit.");
    tap("btn_confrim_donation");
    settle();
    EXPECT_EQ(sent<proto::CharityDonateRequestData>("CharityDonateRequest").id(), "6");
    EXPECT_EQ(text("description"), "Animal shelter thanks you for 150000 gold. You earned 150 credit.");
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::Donated});
    EXPECT_EQ(text("donation_award/weapon_name"), "Tide cannon");
    EXPECT_EQ(text("donation_award/is_email"), "It was sent to your mailbox.");
    EXPECT_EQ(text("donation_award/Label_wepaon"), "The next award comes at 500000 gold in all:");
    tap("donation_award");

    tick(10);
    tap("btn_confrim_donation");
    EXPECT_EQ(text("description"), "You have donated today. Come back tomorrow.");
    EXPECT_EQ(asked("CharityDonateRequest"), 1u);
}

TEST_F(GuildhallTest, WhoGivesNeedsMoreThanTheGift) {
    server().answer(
        "CharityDonateRequest",
        std::vector<host::Reply>{host::Reply("CharityDonateResponse", R"({"itemid": "", "flag": 0})"),
                                 attributeChange("gold", 1)});
    open("btn_4", "level: 10 gold: 10000");
    tap("btn_confrim_donation");
    EXPECT_EQ(text("label_title"), "Not enough gold");
    tap("btn_close");
    player().gold++;
    tap("btn_confrim_donation");
    settle();
    EXPECT_EQ(asked("CharityDonateRequest"), 1u);
    EXPECT_FALSE(exists("donation_award"));
    EXPECT_EQ(text("label_cash"), "1");
}

TEST_F(GuildhallTest, OnTheDonationDayCreditsCountTwice) {
    signIn("level: 10");
    player().newDayId = 3;
    start(ModuleId::Guildhall);
    enter("btn_4");
    EXPECT_EQ(text("donation_description"), "Orphanage: your donation earns 20 credit.");
    EXPECT_EQ(text("page_info_day"), "Donation day: every gift earns twice the credit!");
}

TEST_F(GuildhallTest, CharityOpensAtItsLevel) {
    open("btn_4", "level: 4");
    EXPECT_FALSE(exists("donation_page"));
    EXPECT_TRUE(exists("description"));
}

TEST_F(GuildhallTest, TheNextAwardFollowsTheTotal) {
    const std::string set = "WEAPON_TYPE_SET_WEAPONS", unique = "WEAPON_TYPE_UNIQUE_WEANPONS",
                      godWar = "WEAPON_TYPE_GOD_WAR_WEAPONS";
    const std::tuple<int, int, std::string> cases[] = {{0, 100000, set},
                                                       {100000, 500000, set},
                                                       {1999999, 2000000, unique},
                                                       {10000000, 10000000, godWar},
                                                       {50000000, 10000000, godWar}};
    for (const auto& [donated, sum, weapon] : cases) {
        EXPECT_EQ(charity::nextAward(donated)->sum, sum) << donated;
        EXPECT_EQ(charity::nextAward(donated)->weaponKey, weapon) << donated;
    }
}

}  // namespace
