#include <algorithm>
#include <climits>

#include "Item.pb.h"
#include "SocialIntercourse.pb.h"
#include "core/constants/NetCode.h"
#include "core/model/CItem.h"
#include "core/model/CNpc.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "engine/services/NotificationCenter.h"
#include "engine/services/Recorder.h"
#include "engine/ui/Lists.h"
#include "tests/support/GameTest.h"

namespace {

using Modules = std::vector<int>;

// Marta is married to another player.
constexpr const char* Npcs = R"({"tranCard": 3, "npc": [
    {"id": "Npc:1", "name": "Lina", "card1": 10136, "buff": [], "friends": [{"name": "p1", "value": "130"}]},
    {"id": "Npc:2", "name": "Theo", "buff": [], "friends": [{"name": "p1", "value": "1500"}]},
    {"id": "Npc:3", "name": "Marta", "buff": [{"casterid": "p9", "spellid": "20", "time": 200000, "itemid": "10134"}]}
]})";

class SocialTest : public GameTest {
  protected:
    static constexpr const char* Fit = "socialCount: 3 communicate_attr: 30 houses: 6 level: 20 diamond: 100";

    void SetUp() override {
        server().answer("GetNPCRequest", "GetNPCResponse", Npcs);
        GameTest::SetUp();
    }
    void open(const std::string& player = Fit) {
        signIn(player);
        start(ModuleId::Social);
        settle();
    }
    void openNpc(int row, const std::string& player = Fit) {
        open(player);
        tap("npc_list/[" + std::to_string(row) + "]/btn_social");
    }
    void openPlace(const char* place) {
        openNpc(0);
        tap("btn_love");
        tick(0.5f);
        tap(place);
        tick(0.5f);
    }
    void mark(const std::string& character, const char* buffId, const char* itemId, const char* caster = "") {
        DataSource::getInstance().getCharacter(character)->addBuff(effect(buffId, itemId, 0, caster));
    }
    void openInvitation(const std::string& player = Fit) {
        open(player);
        mark("p1", "1", "0", "Npc:2");
        tap("btn_socialinfo");
        tap("btn_back");
    }
    // Changes an attribute of the player before the reply.
    void answerWithChange(const char* request, const char* reply, const std::string& attribute, int value) {
        server().answer(request,
                        std::vector<host::Reply>{attributeChange(attribute, value), host::Reply(reply)});
    }
    // Since the last look.
    static int purchases() {
        return static_cast<int>(std::ranges::count_if(engine::takeCalls(), [](const engine::Call& call) {
            return call.service == "analytics" && call.text.find("CommunicationCount") != std::string::npos;
        }));
    }
};

// --- the list ---

TEST_F(SocialTest, TheListShowsWhomThePlayerKnows) {
    open();
    EXPECT_EQ(text("friend_title_label"), "People you know: 3");
    EXPECT_EQ(text("npc_list/[0]/love_value_label"), "Neighbour: 130 of 220");
    EXPECT_EQ(picture("npc_list/[0]/card1_img"), "item/default_item.png");
    EXPECT_EQ(picture("npc_list/[1]/card1_img"), "");
    EXPECT_TRUE(shown("npc_list/[0]/btn_usecard"));
    EXPECT_EQ(text("npc_list/[2]/npc_buffer_label"), "Married for 2 more days");
    EXPECT_FALSE(shown("npc_list/[2]/btn_usecard"));
    EXPECT_FALSE(canTouch("npc_list/[2]/btn_social"));

    tap("btn_socialinfo");
    EXPECT_EQ(text("list_socialinfo/[0]/love_value_label"), "0");
    EXPECT_EQ(text("list_socialinfo/[1]/love_value_label"), "50");
    EXPECT_EQ(text("list_socialinfo/[9]/love_relation_label"), "Inseparable");
    tap("btn_back");
    EXPECT_TRUE(exists("npc_list"));
    tap("btn_back");
    EXPECT_TRUE(modules().empty());
    EXPECT_FALSE(exists("social_friends"));
    EXPECT_TRUE(DataSource::getInstance().npcKeys().empty());
}

TEST_F(SocialTest, NobodyIsKnownAtFirst) {
    server().answer("GetNPCRequest", "GetNPCResponse", R"({"npc": []})");
    open();
    EXPECT_TRUE(shown("nonpc_info_label"));
    EXPECT_EQ(rows("npc_list"), 0);
}

TEST_F(SocialTest, WhoIsIllMeetsNobodyUntilWell) {
    open();
    mark("p1", "30", "0");
    for (const char* button : {"btn_social", "btn_exchange", "btn_usecard"}) {
        tap(std::string("npc_list/[0]/") + button);
        ASSERT_TRUE(exists("social_ill_dialog")) << button;
        tap("social_ill_dialog");
    }
    player().delBuff("30", "0");
    tap("npc_list/[0]/btn_social");
    EXPECT_TRUE(exists("social_activities"));
}

TEST_F(SocialTest, TheSideButtonsLeadToTheMail) {
    open();
    tap("btn_left");
    settle();
    EXPECT_EQ(modules(), Modules{ModuleId::Mail});
    EXPECT_FALSE(exists("social_friends"));
}

// --- more social actions ---

TEST_F(SocialTest, OneMoreActionIsReportedOnceItIsBought) {
    open();
    refuse("AddSocialIntercourseRequest", 1020);
    tap("btn_addcount");
    settle();
    EXPECT_EQ(text("tip_info"), "For 10 diamonds you can do 1 more today.");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(purchases(), 0);

    server().answer("AddSocialIntercourseRequest",
                    std::vector<host::Reply>{{"ServerResponse"}, attributeChange("socialCount", 4)});
    tap("btn_addcount");
    settle();
    tap("btn_confirm");
    settle();
    EXPECT_EQ(purchases(), 1);
    EXPECT_EQ(text("social_count_value_label"), "4");
}

TEST_F(SocialTest, ARefusedPurchaseIsNotReportedWithTheNext) {
    openNpc(0);
    refuse("AddSocialIntercourseRequest", 1020, "ErrorResponse");
    tap("btn_addcount");
    settle();
    tap("btn_confirm");
    settle();

    tap("btn_love");
    tick(0.5f);
    tap("btn_movie");
    tick(0.5f);
    answerWithChange("AddSocialIntercourseRequest", "ServerResponse", "socialCount", 4);
    tap("btn_addcount");
    settle();
    tap("btn_confirm");
    settle();
    EXPECT_EQ(purchases(), 1);
    EXPECT_EQ(text("count_value_label"), "4");
}

TEST_F(SocialTest, NoMoreActionsWithoutDiamondsOrLateInTheDay) {
    openNpc(0, "socialCount: 0 diamond: 9");
    tap("btn_gift");
    settle();
    EXPECT_NE(text("label_body").find("for more social actions"), std::string::npos);
    tap("btn_close");

    player().diamond = 10;
    tap("btn_addcount");
    settle();
    player().diamond = 9;  // spent meanwhile
    tap("btn_confirm");
    EXPECT_NE(text("label_body").find("for more social actions"), std::string::npos);
    settle();
    EXPECT_EQ(asked("AddSocialIntercourseRequest"), 0u);
    tap("btn_close");

    server().answer("GetAddSocialCountRequest", "GetAddSocialCountResponse", R"({"addSocialCount": 5})");
    tap("btn_addcount");
    settle();
    EXPECT_EQ(text("tip_info"), "You can't buy any more social actions today.");
    EXPECT_FALSE(shown("btn_confirm"));
    tap("tip3_ui");
    EXPECT_FALSE(exists("tip3_ui"));
}

// --- what may not be done ---

TEST_F(SocialTest, WhatIsMissingIsToldInItsOrder) {
    const struct {
        const char* player;
        int npc;
        const char* buffId;  // of the NPC
        const char* itemId;
        const char* button;
        const char* told;
    } cases[] = {
        {"communicate_attr: 30", 0, "4", "0", "btn_gift",
         "Your company isn't wanted at the moment. Try again later."},
        {Fit, 1, "1", "13", "btn_rollsheet", "You have already done this together."},
        {Fit, 0, "", "", "btn_rollsheet", "You have to be soulmates to spend the night together."},
    };
    for (const auto& entry : cases) {
        openNpc(entry.npc, entry.player);
        mark("Npc:" + std::to_string(entry.npc + 1), entry.buffId, entry.itemId);
        tap(entry.button);
        EXPECT_EQ(text("description"), entry.told);
        EXPECT_EQ(asked("GetSocialGiftRequest") + asked("RollSheetRequest"), 0u);
        relaunch();
    }
}

TEST_F(SocialTest, WhoIsOutOfWordsIsSentToTheDistrict) {
    openNpc(0, "socialCount: 1 communicate_attr: 24");
    tap("btn_love");
    EXPECT_EQ(text("title_label"), "You are out of words");
    refuse("GetEnterpriseListRequest", 1043, "ErrorResponse");
    tap("btn_confirm");
    settle();
    tap("btn_love");  // the refused player goes on here
    server().answer("GetEnterpriseListRequest", "GetEnterpriseListResponse", "{}");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(modules(), Modules{ModuleId::CBD});
    EXPECT_FALSE(exists("social_activities"));
}

// --- gifts ---

TEST_F(SocialTest, AGiftIsGivenOnce) {
    openNpc(0);
    tap("btn_gift");
    settle();
    mark("Npc:1", "1", "10202");
    tap("list_gift/[1]/btn_confirm");
    EXPECT_EQ(text("description"), "Lina has this already. Find another gift.");
    EXPECT_EQ(asked("SendGiftRequest"), 0u);

    EXPECT_EQ(text("list_gift/[0]/gift_name_label"), "Box of chocolates");
    tap("list_gift/[2]/btn_confirm");
    settle();
    EXPECT_EQ(lastSent<proto::SendGiftRequestData>("SendGiftRequest").itemid(), 10221);
    EXPECT_EQ(lastSent<proto::SendGiftRequestData>("SendGiftRequest").npcid(), "Npc:1");
    EXPECT_EQ(text("gift_talk_label"), "For me? How kind of you!");
    EXPECT_EQ(text("social_gift_dialog/gift_name_label"), "Lucky cat");
    EXPECT_EQ(text("gift_love_value_label"), "8");
    tap("social_gift_dialog");
    EXPECT_EQ(rows("list_gift"), 2);
    EXPECT_EQ(text("list_gift/[1]/gift_name_label"), "Bunch of tulips");
    tap("btn_back");
    EXPECT_TRUE(exists("social_activities"));
}

TEST_F(SocialTest, WithoutAGiftThePlayerIsSentToTheMall) {
    server().answer("GetSocialGiftRequest", "GetSocialGiftResponse", R"({"gift": []})");
    openNpc(0);
    tap("btn_gift");
    settle();
    EXPECT_EQ(text("label_title"), "Go shopping");
    tap("btn_confirm");
    EXPECT_EQ(modules(), Modules{ModuleId::Mall});
}

// --- cards ---

TEST_F(SocialTest, CardsAreExchangedWhileThereAreExchanges) {
    server().answer("GetNPCRequest", "GetNPCResponse",
                    R"({"tranCard": 2, "npc": [
                        {"id": "Npc:1", "card1": 10135, "card2": 10142, "friends": [{"name": "p1", "value": "121"}]},
                        {"id": "Npc:2", "card1": 10136, "friends": [{"name": "p1", "value": "120"}]}]})");
    open();
    tap("npc_list/[1]/btn_exchange");
    tap("btn_confirm");
    EXPECT_EQ(text("description"), "You don't know each other well enough to exchange cards.");
    tap("btn_back");

    tap("npc_list/[0]/btn_exchange");
    tap("card1_icon");  // there is none
    tap("btn_confirm");
    EXPECT_EQ(asked("ExchangeRequest"), 0u);
    tap("card2_icon");
    EXPECT_TRUE(shown("card2_selected"));

    refuse("ExchangeRequest", 1020);
    tap("btn_confirm");
    settle();
    EXPECT_EQ(text("surplus_value_label"), "Card exchanges left: 2");
    accept("ExchangeRequest");
    server().disturb("ExchangeRequest", host::Fault::Repeat);
    tap("btn_confirm");
    settle();
    EXPECT_EQ(lastSent<proto::ExchangeRequestData>("ExchangeRequest").itemid(), 10142);
    EXPECT_EQ(text("surplus_value_label"), "Card exchanges left: 1");
    tap("card2_icon");
    tap("btn_confirm");
    settle();
    tick(10);  // the texts before are gone
    tap("card2_icon");
    tap("btn_confirm");
    EXPECT_EQ(text("description"), "You have no card exchanges left.");
    EXPECT_EQ(asked("ExchangeRequest"), 3u);
}

TEST_F(SocialTest, AMarriageCardIsUsedOnTheChosenNpc) {
    const char* Cards = R"({"items": [{"id": "a", "itemid": 10201}, {"id": "b", "itemid": 10155},
                                      {"id": "c", "itemid": 10152, "count": 2}, {"id": "d", "itemid": 10134}]})";
    open();
    refuse("GetItemListRequest", 1043, "ErrorResponse");
    tap("npc_list/[1]/btn_usecard");
    settle();
    const std::vector<CItem> othersList(1);
    engine::NotificationCenter::instance().post(NetCode::G_ITEM_LIST, &othersList);
    EXPECT_TRUE(exists("social_friends"));

    server().answer("GetItemListRequest", "GetItemListResponse", Cards);
    tap("npc_list/[1]/btn_usecard");
    settle();
    const auto list = find<engine::ListView>("list_card");
    ASSERT_EQ(list->itemCount(), 2);  // the table doesn't know 10155
    EXPECT_EQ(text("list_card/[0]/item_count_label"), "2");

    refuse("UseItemRequest", 1020);
    tap("list_card/[1]/btn_confirm");
    settle();
    EXPECT_TRUE(exists("social_marriage_cards"));
    accept("UseItemRequest");
    tick(4);
    tap("list_card/[0]/btn_confirm");
    settle();
    EXPECT_EQ(lastSent<proto::UseItemRequestData>("UseItemRequest").itemid(), "c");
    EXPECT_EQ(lastSent<proto::UseItemRequestData>("UseItemRequest").targetid(), "Npc:2");
    EXPECT_EQ(text("description"), "Theo said yes to your Honeymoon card!");
    EXPECT_TRUE(exists("social_friends"));
}

// --- the night ---

TEST_F(SocialTest, ANightTogetherShowsWhatItDid) {
    openNpc(1, "socialCount: 3 houses: 5 logic_attr: 40 health_attr: -1");
    server().answer("RollSheetRequest",
                    std::vector<host::Reply>{{"RollSheetResponse"}, attributeChange("logic_attr", 37)});
    tap("btn_rollsheet");
    EXPECT_EQ(text("title_label"), "It is cramped here");  // and yet the night takes place
    player().health_attr = INT_MAX;
    settle();
    EXPECT_EQ(text("rollsheet_info_label"), "Stay for breakfast, will you?");
    EXPECT_EQ(text("logic_label"), "37(40+-3)");
    EXPECT_EQ(text("health_label"), "2147483647(-1+2147483648)");
    tap("tip3_ui/btn_confirm");
    EXPECT_EQ(modules(), Modules{ModuleId::House});
}

// --- the love valley ---

TEST_F(SocialTest, TheMarriedNoLongerVisitTheValley) {
    for (const int heat : {36450, 36451}) {
        openNpc(0);
        DataSource::getInstance().getNpc("Npc:1")->updataHeatValue("p1", heat);
        tap("btn_love");
        EXPECT_EQ(exists("love_valley"), heat == 36450);
        relaunch();
    }
}

TEST_F(SocialTest, AnOutingShowsItsResult) {
    openPlace("btn_shoping");
    EXPECT_EQ(text("title_label"), "Shopping street");
    EXPECT_EQ(text("consume_value_label"), "Price: 150 gold");
    mark("Npc:1", "1", "5");
    tap("btn_first");
    EXPECT_EQ(text("description"), "You have already done this together.");

    server().answer("SocialIntercourseRequest", "SocialIntercourseResponse",
                    R"({"heat": -4, "textid": "21", "upgrade": 1, "marry": 1})");
    tap("btn_second");
    settle();
    const auto request = lastSent<proto::SocialIntercourseRequestData>("SocialIntercourseRequest");
    EXPECT_EQ(request.npcid() + " " + request.eventid(), "Npc:1 6");
    EXPECT_TRUE(shown("marry_icon"));
    tap("social_level_up");
    EXPECT_EQ(text("info_label"), "I have had better days.");
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::WentOut});
    tap("social_result/btn_back");
    EXPECT_TRUE(exists("love_valley"));
}

TEST_F(SocialTest, TwoOutingsDontFollowAtOnce) {
    openPlace("btn_movie");
    refuse("SocialIntercourseRequest", 1020, "ErrorResponse");
    tap("btn_first");
    settle();
    tap("btn_second");
    settle();
    EXPECT_EQ(asked("SocialIntercourseRequest"), 1u);
    tick(2);
    tap("btn_second");
    settle();
    EXPECT_EQ(asked("SocialIntercourseRequest"), 2u);
}

TEST_F(SocialTest, SomePlacesOpenLater) {
    openNpc(0, "socialCount: 1 communicate_attr: 30 level: 2");
    tap("btn_love");
    tick(0.5f);
    EXPECT_EQ(text("btn_movie/level_label"), "L3");
    tap("btn_movie");
    EXPECT_TRUE(exists("love_valley"));
    tap("btn_shoping");
    EXPECT_TRUE(exists("valley_place"));
}

// --- invitations ---

TEST_F(SocialTest, AnInvitationComesFirstAndCanBeRefused) {
    openInvitation();
    EXPECT_FALSE(text("date_info_label").empty());
    server().answer("NoSocialIntercourseRequest",
                    std::vector<host::Reply>{{"NoSocialIntercourseResponse"},
                                             {"UpdateAttrResponse", R"({"id": "Npc:2", "attr": [
                                                 {"name": ":Player:p1", "value": "1495"}]})"}});
    tap("btn_refuse");
    settle();
    EXPECT_NE(text("current_love_label").find("1495"), std::string::npos) << text("current_love_label");
    EXPECT_EQ(lastSent<proto::NoSocialIntercourseRequestData>("NoSocialIntercourseRequest").npcid(), "Npc:2");
    EXPECT_EQ(text("talk_label"), "What a pity. Another time, perhaps.");
    tap("social_refuse_dialog");
    settle();
    EXPECT_TRUE(exists("social_friends"));
}

TEST_F(SocialTest, AnInvitationThatCannotBeRefusedBindsNobody) {
    for (const char* refusal : {"ErrorResponse", "ServerResponse"}) {
        refuse("NoSocialIntercourseRequest", 1020, refusal);
        openInvitation();
        tap("btn_refuse");
        settle();
        EXPECT_TRUE(exists("npc_list"));

        openInvitation();
        tap("btn_accept");
        tick(0.5f);
        tap("btn_backvalley");
        settle();
        EXPECT_TRUE(exists("npc_list"));
    }
}

TEST_F(SocialTest, WhoLeavesTheValleyRefusesTheInvitation) {
    openInvitation();
    tap("btn_accept");
    tick(0.5f);
    tap("btn_backvalley");
    settle();
    EXPECT_EQ(asked("NoSocialIntercourseRequest"), 1u);
    tap("social_refuse_dialog");
    settle();
    EXPECT_TRUE(exists("social_friends"));
}

TEST_F(SocialTest, ADateThatTookPlaceEndsTheInvitation) {
    openInvitation();
    tap("btn_accept");
    tick(0.5f);
    tap("btn_movie");
    tick(0.5f);
    refuse("SocialIntercourseRequest", 1020, "ErrorResponse");
    tap("btn_first");
    settle();
    EXPECT_TRUE(player().hasBuff("1", "0"));  // no date yet
    server().answer("SocialIntercourseRequest", "SocialIntercourseResponse", "{}");
    tick(2);
    tap("btn_first");
    settle();
    EXPECT_FALSE(player().hasBuff("1", "0"));
}

TEST_F(SocialTest, AnInvitationFromAStrangerBindsNobodyElse) {
    open();
    mark("p1", "1", "0", "Npc:77");
    tap("npc_list/[0]/btn_social");
    tap("btn_love");
    tick(0.5f);
    tap("btn_backvalley");
    EXPECT_TRUE(exists("social_activities"));
    EXPECT_EQ(asked("NoSocialIntercourseRequest"), 0u);
}

}  // namespace
