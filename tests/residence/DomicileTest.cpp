/*
 * Tests the home module from the player's side: prepared server answers go in, and taps, visible
 * texts and sent requests are checked. Each test sets up its answers, signs a player in with
 * open() and moves through the room, the list of furniture and the choice from the bag. Answers
 * have to be prepared before the step that asks for them, and settle() lets the game take them in
 * before anything is checked.
 */
#include "Casino.pb.h"
#include "Houses.pb.h"
#include "Item.pb.h"
#include "core/feature/Requests.h"
#include "core/modules/ModuleId.h"
#include "engine/services/Settings.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "tests/support/GameTest.h"

namespace {

using Modules = std::vector<int>;
using Texts = std::vector<std::string>;

class DomicileTest : public GameTest {
  protected:
    // Ann's house has room for 4 pieces of furniture, her bag for 20.
    void open(const std::string& more = "", int type = 1) {
        // The extra fields are appended to the player's data as text, so the blank after the last
        // number must stay.
        signIn("area: 1 houses: 1 " + more);
        start(ModuleId::Domicile, type);
        settle();
    }
    // The two limits are 9 on purpose: the tests expect 4 and 20 on the screen, which shows that
    // the limits don't come from this answer.
    void answerCounts(int furniture, int bag) {
        server().answer("GetFurnitureAndBagInfoRequest", "GetFurnitureAndBagInfoResponse",
                        "{\"fu\": " + std::to_string(furniture) +
                            ", \"allFu\": 9, \"bg\": " + std::to_string(bag) + ", \"allBg\": 9}");
    }
    // Expects a whole JSON array, as it is put in without quotes.
    void answerBag(const std::string& items) {
        server().answer("GetItemListRequest", "GetItemListResponse", "{\"items\": " + items + "}");
    }
    // The six labels in their order, so that one comparison covers those that must stay "0" too.
    Texts gains() {
        Texts shown;
        for (int label = 1; label <= 6; ++label)
            shown.push_back(text("propertLabel_" + std::to_string(label)));
        return shown;
    }
    void openFurniture() {
        tap("DecorationButton");
        settle();
    }
    // The button for adding is on the furniture page, so the way leads through it; open() must
    // have come first.
    void openChoice() {
        openFurniture();
        tap("addButton");
        settle();
    }
};

// --- the room ---

TEST_F(DomicileTest, TheRoomShowsTheHomeAndLeadsHome) {
    answerCounts(3, 12);
    open();
    EXPECT_EQ(text("nameLabel"), "Shared room");
    EXPECT_EQ(picture("backGround"), "bg/house_bg_1.jpg");
    EXPECT_EQ(text("textBoxLable1"), "Rent: 0 gold a day");
    EXPECT_EQ(text("textBoxLable2"), "Furniture: 3 of 4");
    EXPECT_EQ(text("textBoxLable3"), "Bag: 12 of 20");
    tap("btn_doorLayer_back");
    EXPECT_TRUE(modules().empty());
}

TEST_F(DomicileTest, WithoutAHomeNothingOpens) {
    signIn("area: 0");
    start(ModuleId::Domicile);
    settle();
    // Without a home the module must not even ask.
    EXPECT_EQ(asked("GetFurnitureAndBagInfoRequest"), 0u);

    // The mall asks the same questions; their answers open nothing here.
    feature::sendRequest<proto::GetFurnitureAndBagInfoRequestData>();
    feature::sendRequest<proto::GetFurnitureListRequestData>();
    settle();
    EXPECT_FALSE(exists("room"));
    EXPECT_FALSE(exists("furniture"));
}

TEST_F(DomicileTest, ARefusedVisitWaitsForNoOtherAnswer) {
    // The first question is refused, and good counts are prepared only afterwards. The second
    // request stands for one from elsewhere: its answer must not open the room that was refused
    // before.
    refuse("GetFurnitureAndBagInfoRequest", 1026, "ErrorResponse");
    open();
    answerCounts(3, 12);
    feature::sendRequest<proto::GetFurnitureAndBagInfoRequestData>();
    settle();
    EXPECT_FALSE(exists("room"));
}

TEST_F(DomicileTest, AllHousesCanBeLookedAt) {
    open();
    tap("moreHouseButton");
    EXPECT_EQ(rows("sailList"), 5);
    EXPECT_EQ(rows("hairList"), 5);
    EXPECT_EQ(text("LabelHouseName"), "Shared room");
    EXPECT_TRUE(shown("hairList/[0]/tapImg"));

    // Each list keeps a mark of its own. A tap in the first moves the texts and its own mark, and
    // only a tap in the second takes the mark from the player's house.
    tap("sailList/[4]");
    EXPECT_EQ(text("LabelHouseName"), "Villa by the sea");
    EXPECT_EQ(text("infoLabel1"), "Upkeep: 5000 gold a day");
    EXPECT_EQ(text("infoLabel2"), "Places for furniture: 20");
    EXPECT_EQ(text("infoLabel3"), "Places in the bag: 100");
    EXPECT_TRUE(shown("sailList/[4]/tapImg"));
    EXPECT_TRUE(shown("hairList/[0]/tapImg"));  // still the player's own
    tap("hairList/[1]");
    EXPECT_FALSE(shown("hairList/[0]/tapImg"));

    tap("backButton");
    settle();
    EXPECT_TRUE(exists("room"));
}

// --- the spouse's wage ---

TEST_F(DomicileTest, TheFirstVisitOfTheDayBringsTheWageOfEachSpouse) {
    // The wage varies, so a case gives bounds. Each spouse brings 50000 to 100000, and two
    // together bring the sum, 100000 to 200000.
    struct Case {
        const char* player;
        int least, most;
    };
    const Case cases[] = {
        {"isMarrayNPC: 'npc1'", 50000, 100000},
        {"isMarrayMis: 'p2'", 50000, 100000},
        {"isMarrayNPC: 'npc1' isMarrayMis: 'p2'", 100000, 200000},
    };
    for (const Case& entry : cases) {
        SCOPED_TRACE(entry.player);
        // The count of claims at the end of the loop must hold for this case alone.
        server().forgetRequests();
        open(entry.player);
        // With the leading zero an empty label reads as 0 and fails the check below, where stoi()
        // would throw. "75000" becomes "075000" and still reads as 75000.
        const int shown = std::stoi("0" + text("goldLable"));
        EXPECT_GE(shown, entry.least);
        EXPECT_LE(shown, entry.most);
        const auto claim = sent<proto::CasinoAwardRequestData>("CasinoAwardRequest");
        // The claim must carry the very amount the player was shown.
        EXPECT_EQ(claim.gold(), shown);
        EXPECT_EQ(claim.type(), 3);

        tap("spouse_wage");
        settle();
        EXPECT_TRUE(exists("room"));
        // A second visit on the same day goes straight to the room, and the number of claims stays
        // at one.
        start(ModuleId::Domicile, 1);
        settle();
        EXPECT_TRUE(exists("room"));
        EXPECT_EQ(asked("CasinoAwardRequest"), 1u);
        // Anything but the mark of the current day will do. Without it the next case would count
        // as a repeated visit and bring no wage.
        engine::Settings::instance().set("spouse_wage_config_status", std::string("yesterday"));
    }
}

TEST_F(DomicileTest, AWageWhoseClaimGotLostCanBeClaimedAgain) {
    server().disturb("CasinoAwardRequest", host::Fault::Drop);
    open("isMarrayNPC: 'npc1'");
    tap("retry_btn");
    settle();
    // Both claims count as sent, though the first one was lost. The second must ask for the amount
    // still on the screen.
    const auto claims = allSent<proto::CasinoAwardRequestData>("CasinoAwardRequest");
    ASSERT_EQ(claims.size(), 2u);
    EXPECT_EQ(std::to_string(claims[1].gold()), text("goldLable"));
}

TEST_F(DomicileTest, OthersHaveNoWage) {
    open();
    EXPECT_TRUE(exists("room"));
    // Without a spouse the day isn't marked as paid either.
    EXPECT_TRUE(engine::Settings::instance().getString("spouse_wage_config_status").empty());
}

// --- furniture ---

TEST_F(DomicileTest, FurnitureGoesBackToTheBag) {
    // The lists of effects and values are matched by position: for f1 attribute 3 goes with 10. In
    // f3 "9" and "x" have no value and add nothing.
    server().answer("GetFurnitureListRequest", "GetFurnitureListResponse", R"({"items": [
        {"id": "f1", "itemid": 1, "effectAttr": "1:3", "effectValue": "5:10"},
        {"id": "f2", "itemid": 20011, "effectAttr": "1", "effectValue": "5"},
        {"id": "f3", "itemid": 2, "effectAttr": "2:9:x", "effectValue": "7"}]})");
    // With 19 of 20 places taken, the bag has room for exactly one more piece.
    answerCounts(3, 19);
    open();
    openFurniture();
    EXPECT_EQ(text("subTitleLable"), "Furniture in your home: 3 of 4");
    EXPECT_EQ(text("list/[1]/namelTitleLable"), "Garden chairs");
    // The 10 of attribute 3 stands in the fifth label. The 2 in the fourth comes from f2 and is
    // gone once f2 is removed, while the first label keeps its 5; so f2 doesn't add the effect
    // given in the answer.
    EXPECT_EQ(gains(), (Texts{"5", "7", "0", "2", "10", "0"}));

    // A refusal must leave the list as it is, so that the same piece can be tried again.
    refuse("SendToBagRequest", 1134);
    tap("list/[1]/removeButton");
    settle();
    EXPECT_EQ(text("subTitleLable"), "Furniture in your home: 3 of 4");

    accept("SendToBagRequest");
    tap("list/[1]/removeButton");
    settle();
    EXPECT_EQ(lastSent<proto::SendToBagRequestData>("SendToBagRequest").itemid(), "f2");
    EXPECT_EQ(rows("list"), 2);
    EXPECT_EQ(text("subTitleLable"), "Furniture in your home: 2 of 4");
    EXPECT_EQ(gains(), (Texts{"5", "7", "0", "0", "10", "0"}));

    tap("list/[0]/removeButton");  // the bag is full now
    settle();
    // Still the refused and the accepted request: a full bag is noticed without asking the server.
    EXPECT_EQ(asked("SendToBagRequest"), 2u);
    EXPECT_EQ(text("label_body"), "There is no room in your bag.");
}

TEST_F(DomicileTest, FurnitureFromTheBagIsPutUpUntilTheHouseIsFull) {
    answerBag(R"([{"id": "a", "itemid": 20001}, {"id": "b", "itemid": 20003}, {"id": "c", "itemid": 7}])");
    // One place is left in the house, so the first piece fits and the second doesn't.
    answerCounts(3, 5);
    open();
    openChoice();
    const auto query = sent<proto::GetItemListRequestData>("GetItemListRequest");
    EXPECT_EQ(query.itemtype(), 1);
    EXPECT_EQ(query.slot(), 0);
    EXPECT_EQ(text("list/[1]/namelTitleLable"), "Chess table");

    tap("list/[1]/addButton");
    settle();
    // The request names the single piece by its id "b", not its kind, 20003.
    EXPECT_EQ(sent<proto::UseItemRequestData>("UseItemRequest").itemid(), "b");
    EXPECT_EQ(rows("list"), 2);
    EXPECT_EQ(text("subTitleLable"), "Furniture in your home: 4 of 4");

    // No settle() is needed before the check, as the message comes without a question to the
    // server.
    tap("list/[0]/addButton");
    EXPECT_EQ(text("label_body"), "Your house is full. A better one has more room.");
    tap("btn_1");
    settle();
    EXPECT_EQ(modules(), Modules{ModuleId::House});
    EXPECT_EQ(asked("UseItemRequest"), 1u);
}

TEST_F(DomicileTest, AnEmptyBagLeadsToTheMallOrBack) {
    answerBag("[]");
    open();
    openChoice();
    EXPECT_EQ(text("btn_1_name"), "Go shopping");
    // Turning the offer down leaves the player on the empty choice, from where the back button
    // leads to the furniture.
    tap("btn_close");
    tap("backButton");
    settle();
    EXPECT_TRUE(exists("furniture"));
    // The bag is still empty, so the offer comes again, and this time it is taken.
    tap("addButton");
    settle();
    tap("btn_1");
    EXPECT_EQ(modules(), Modules{ModuleId::Mall});
}

}  // namespace
