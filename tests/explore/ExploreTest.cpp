#include "Armor.pb.h"
#include "Explore.pb.h"
#include "Item.pb.h"
#include "core/constants/NetCode.h"
#include "core/modules/ModuleId.h"
#include "core/net/Holds.h"
#include "engine/services/Audio.h"
#include "engine/services/Recorder.h"
#include "explore/explore/ExploreEvents.h"
#include "tests/support/GameTest.h"

namespace {

class ExploreTest : public GameTest {
  protected:
    void open(const std::string& player = Fit) {
        signIn(player);
        openPushChannel();
        start(ModuleId::Explore, 2000);
    }
    // Explores an area, "btn_desert" or "btn_age", until the event is met.
    void meet(const std::string& area, const std::string& event) {
        server().answer("ExploreCityRequest", "ExploreCityResponse",
                        R"({"area": "$sent.area", "eventid": ")" + event + "\"}");
        tap(area);
        settle();
        EXPECT_TRUE(exists("explore_walk"));
        tick(9);
        if (exists("imageFigure")) tap("imageFigure");
        tick(1.1f);
        settle();
    }
    void reward(const std::string& json) {
        server().answer("ExploreResultRequest", "ExploreResultResponse", json);
    }

    static constexpr const char* Fit =
        "name: 'Ann' level: 20 exploreCount: 3 health_attr: 10 glamour_attr: 10 gold: 100000";
};

// --- the entrance ---

TEST_F(ExploreTest, OnlyTheFitAreSentOut) {
    struct Case {
        int count, health, glamour;
        const char* title;  // of the dialog
        bool canRecover;
    };
    const Case cases[] = {{0, 10, 10, "Enough for today", false},
                          {0, 9, 10, "You are too weak", true},
                          {1, 9, 9, "You look tired", true}};
    open();
    for (const Case& state : cases) {
        player().exploreCount = state.count;
        player().health_attr = state.health;
        player().glamour_attr = state.glamour;
        tap("btn_desert");
        EXPECT_EQ(text("explore_shortage/label_title"), state.title);
        EXPECT_EQ(shown("btn_confirm"), state.canRecover);
        tap("explore_shortage");
    }
    EXPECT_EQ(asked("ExploreCityRequest"), 0u);
}

TEST_F(ExploreTest, TheBusinessDistrictTakesThePlaceOfTheEntranceOnceItIsOpen) {
    open("level: 20 exploreCount: 3 health_attr: 9 glamour_attr: 10");
    refuse("GetEnterpriseListRequest", 1026, "ErrorResponse");
    tap("btn_desert");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::Explore});
    server().answer("GetEnterpriseListRequest", "GetEnterpriseListResponse", "{}");
    tap("btn_desert");
    tap("btn_confirm");
    settle();
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::CBD});
    EXPECT_FALSE(exists("explore_door"));
}

TEST_F(ExploreTest, AreasOpenAtTheirLevels) {
    open("level: 9 exploreCount: 3 health_attr: 10 glamour_attr: 10");
    EXPECT_EQ(text("hashealth_label"), "Health: 10 (10 needed)");
    tap("btn_age");
    settle();
    EXPECT_EQ(asked("ExploreCityRequest"), 0u);
    tap("btn_desert");
    settle();
    EXPECT_EQ(sent<proto::ExploreCityRequestData>("ExploreCityRequest").area(), 0);
}

TEST_F(ExploreTest, TheEntranceLeadsToTheNewsAndBack) {
    open();
    tap("btn_right");
    settle();
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::News});
    start(ModuleId::News, 1001);
    start(ModuleId::Explore, 2000);
    tap("explore_door/btn_back");
    EXPECT_FALSE(exists("explore_door"));
    EXPECT_TRUE(engine::Audio::instance().isBackgroundPlaying());
    start(ModuleId::Explore, 1);
    EXPECT_FALSE(exists("explore_door"));
}

// --- the walk ---

TEST(ExploreEvents, EachAreaHasItsOwnEncounters) {
    using enum Encounter;
    const std::pair<ExploreEvent, Encounter> cases[] = {
        {{Desert, "1"}, Storyteller}, {{Desert, "2"}, None},       {{Desert, "7"}, News},
        {{Desert, "x"}, News},        {{LostAge, "1"}, Craftsman}, {{LostAge, "2"}, BlackDragon},
        {{LostAge, "3"}, DwarfNinja}, {{LostAge, "4"}, None},      {{LostAge, "5"}, TreasureBox},
        {{LostAge, "6"}, None},
    };
    for (const auto& [event, encounter] : cases)
        EXPECT_EQ(encounterOf(event), encounter) << event.area << " " << event.id;
}

TEST_F(ExploreTest, AWalkMayLeadToNothing) {
    open();
    const float volume = engine::Audio::instance().backgroundVolume();
    meet("btn_desert", "2");
    EXPECT_EQ(text("area_label"), "The desert");
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::ExploredTheDesert});
    EXPECT_EQ(engine::Audio::instance().backgroundVolume(), volume);
    server().forgetRequests();
    meet("btn_continue", "2");
    EXPECT_EQ(sent<proto::ExploreCityRequestData>("ExploreCityRequest").area(), 0);
    tap("btn_changearea");
    taskEvents();
    meet("btn_age", "4");
    EXPECT_EQ(text("area_label"), "The lost age");
    EXPECT_EQ(taskEvents(), std::vector{TaskEvent::ExploredTheLostAge});
}

TEST_F(ExploreTest, AFigureAnnouncesTheEventAndGoesByItself) {
    open();
    server().answer("ExploreCityRequest", "ExploreCityResponse", R"({"area": "1", "eventid": "1"})");
    tap("btn_age");
    settle();
    tick(9);
    EXPECT_EQ(picture("imageFigure"), "city_explore_4_p.png");
    EXPECT_EQ(text("lblTip"), "You hear a hammer.");
    tick(5);
    EXPECT_TRUE(exists("explore_craftsman"));
}

// --- rewards ---

TEST_F(ExploreTest, NewsBringAttributes) {
    reward(R"({"logic_attr": -2, "glamour_attr": 3, "itemid": []})");
    open();
    meet("btn_desert", "4");
    EXPECT_EQ(text("title_label"), "Tracks of a tank");
    EXPECT_EQ(picture("bg_img"), "explore_bg_1.png");
    tap("explore_news");
    settle();
    const auto claim = sent<proto::ExploreResultRequestData>("ExploreResultRequest");
    EXPECT_EQ(claim.eventid(), "4");
    EXPECT_EQ(claim.area(), 0);
    EXPECT_EQ(text("attr_bg/[1]"), "Logic :  -2");
    EXPECT_EQ(text("attr_bg/[2]"), "Glamour : + 3");
    tap("explore_reward");
    EXPECT_EQ(text("area_label"), "The desert");
}

TEST_F(ExploreTest, ATreasureBoxHoldsGoldOrAnItem) {
    reward(R"({"gold": 120, "itemid": []})");
    open();
    meet("btn_age", "5");
    const auto claim = sent<proto::ExploreResultRequestData>("ExploreResultRequest");
    EXPECT_EQ(claim.eventid(), "5");
    EXPECT_EQ(claim.area(), 1);
    EXPECT_EQ(text("title_label"), "You open the treasure box");
    EXPECT_EQ(text("gold_label"), "120 gold");
    tap("explore_reward");
    EXPECT_EQ(text("area_label"), "The lost age");

    reward(R"({"gold": 120, "itemid": [50003, 61000], "isMail": true})");
    player().communicate = "17";
    meet("btn_continue", "5");
    EXPECT_EQ(text("itme_name"), "Miracle stone");
    EXPECT_EQ(text("info_label"), "Your skill for it, communication: 17");
    EXPECT_EQ(text("reward_dec"), "It was sent to your mailbox.");
    player().exploreCount = 0;
    tap("explore_item_reward");
    EXPECT_TRUE(exists("explore_door"));
}

TEST_F(ExploreTest, WithoutARewardTheExpeditionGoesOn) {
    reward(R"({"logic_attr": 0, "glamour_attr": 0, "itemid": []})");
    open();
    meet("btn_age", "5");
    EXPECT_EQ(text("area_label"), "The lost age");

    refuse("ExploreResultRequest", 1026, "ErrorResponse");
    meet("btn_continue", "5");
    tap("explore_walk");
    EXPECT_EQ(text("area_label"), "The lost age");
}

TEST_F(ExploreTest, WhoIsRefusedTheRewardCanGoOn) {
    open();
    for (const char* refusal : {"ErrorResponse", "ServerResponse"}) {
        server().forgetRequests();
        refuse("ExploreResultRequest", 1026, refusal);
        meet(exists("btn_desert") ? "btn_desert" : "btn_continue", "4");
        tap("explore_news");
        settle();
        EXPECT_EQ(text("description"), "You don't have enough gold.");
        EXPECT_TRUE(exists("explore_news"));
        tap("explore_news");
        EXPECT_EQ(text("area_label"), "The desert");
        EXPECT_EQ(asked("ExploreResultRequest"), 1u);
        tick(4);
    }
}

// --- enemies ---

TEST_F(ExploreTest, EnemiesAreFoughtAfterAScouting) {
    struct Case {
        const char *event, *button, *fight;
    };
    open();
    for (const Case& enemy : {Case{"3", "btn_begin", "13"}, Case{"2", "btn_wipeout", "12"}}) {
        server().forgetRequests();
        meet(exists("btn_age") ? "btn_age" : "btn_continue", enemy.event);
        tap(enemy.button);
        settle();
        EXPECT_EQ(sent<proto::FightRecceRequestData>("FightRecceRequest").type(), std::stoi(enemy.fight));
        tap("btn_start_battle");
        settle();
        EXPECT_EQ(sent<proto::ExploreTaskRequestData>("ExploreTaskRequest").type(), enemy.fight);
        tick(60);
        EXPECT_FALSE(exists(enemy.button));
        tap("battle_result/btn_back");
        EXPECT_EQ(text("area_label"), "The lost age");
    }
}

TEST_F(ExploreTest, AnImpatientPlayerFightsOnce) {
    server().answer("ExploreTaskRequest", host::Reply("ExploreTaskResponse"));
    open();
    meet("btn_age", "2");
    tap("btn_wipeout");
    settle();
    tap("btn_start_battle");
    settle();
    EXPECT_TRUE(isWaiting());  // for the fight itself
    server().push("ExploreNinjaSM");
    settle();
    EXPECT_FALSE(isWaiting());
    tick(60);
    tap("battle_result/btn_back");
    EXPECT_TRUE(exists("explore_area"));
}

TEST_F(ExploreTest, WhoLeavesTheDragonAloneGetsTipsAgain) {
    open();
    meet("btn_age", "2");
    tap("btn_wipeout");
    settle();
    post(NetCode::G_NET_LEVEL_UP);
    tick(1);
    EXPECT_FALSE(exists("up_ui"));
    start(ModuleId::News, 1001);
    tick(1);
    EXPECT_TRUE(exists("up_ui"));
}

TEST_F(ExploreTest, TheCitysMusicComesBackWithTheTopMenusPages) {
    open();
    meet("btn_age", "2");
    engine::takeCalls();
    start(ModuleId::News, 1001);
    std::string lastMusic;
    for (const auto& call : engine::takeCalls())
        if (call.text.starts_with("play ")) lastMusic = call.text;
    EXPECT_EQ(lastMusic, "play sound/main_background_music.mp3 loop=true");
}

// --- the craftsman ---

class CraftsmanTest : public ExploreTest {
  protected:
    void visit(const std::string& weapons) {
        server().answer("GetItemListRequest", "GetItemListResponse", R"({"items": )" + weapons + "}");
        open();
        meet("btn_age", "1");
        tap("btn_drill");
        settle();
    }
    // Storm rifles have two holes from the beginning.
    void describeWeapon(int drilled) {
        server().answer("GetFightEquipInfoRequest", "GetFightEquipInfoResponse",
                        R"({"info": {"equipid": "w1", "equipItemid": 61001, "spell": [], "hole": )" +
                            std::to_string(drilled) +
                            R"(, "item": [{"id": "a", "itemid": 50003}, {"id": "b", "itemid": 30001}]}})");
    }
};

TEST_F(CraftsmanTest, HeAsksForMoney) {
    open();
    player().gold = 99999;
    meet("btn_age", "1");
    tap("btn_drill");
    EXPECT_EQ(text("description"), "The craftsman asks 100000 gold.");
    EXPECT_TRUE(exists("explore_area"));
}

TEST_F(CraftsmanTest, OnlyWeaponsWithRoomCanBeDrilled) {
    describeWeapon(2);
    visit(R"([{"id": "w1", "itemid": 61001, "hole": 2}, {"id": "unknown", "itemid": 99999},
              {"id": "w2", "itemid": 61001, "hole": 3}])");
    EXPECT_EQ(rows("item_list"), 2);
    EXPECT_EQ(text("item_list/[0]/item_type"), "Advanced weapon");
    EXPECT_EQ(text("item_list/[0]/surplus_count"), "Room for holes: 1");
    EXPECT_EQ(text("item_list/[1]/surplus_count"), "Room for holes: 0");
    EXPECT_FALSE(canTouch("item_list/[1]/btn_select"));

    tap("item_list/[0]/item_name");
    settle();
    EXPECT_EQ(text("label_w_name"), "Storm rifle");
    tap("@50/btn_back");
    EXPECT_FALSE(exists("label_w_name"));

    tap("item_list/[0]/btn_select");
    settle();
    EXPECT_EQ(text("weapon_name"), "Storm rifle");
    EXPECT_EQ(picture("kong_4"), "common_kong_s.png");
    EXPECT_NE(picture("kong_5"), "common_kong_s.png");
    EXPECT_TRUE(shown("panel_name_1"));
    EXPECT_FALSE(shown("panel_name_2"));
    tap("panel_name_1/subbtn_1");
    EXPECT_EQ(text("crystal_info/label_title"), text("panel_name_1/label_name_1"));
    tap("crystal_info");

    tap("btn_confirm");
    settle();
    EXPECT_EQ(sent<proto::ItemPunchRequestData>("ItemPunchRequest").itemid(), "w1");
    EXPECT_EQ(text("description"), "The weapon has a new hole for a crystal.");
    EXPECT_TRUE(exists("explore_area"));
}

TEST_F(CraftsmanTest, ARefusalLeavesTheWeaponAsItWas) {
    refuse("ItemPunchRequest", 1026);
    refuse("GetFightEquipInfoRequest", 1026, "ErrorResponse");
    visit(R"([{"id": "w1", "itemid": 61001, "hole": 2}])");
    tap("btn_select");
    settle();
    EXPECT_FALSE(shown("surplus_count"));
    describeWeapon(2);
    tap("btn_confirm");  // asks for the weapon again
    settle();
    EXPECT_TRUE(shown("surplus_count"));
    EXPECT_EQ(text("weapon_name"), "Storm rifle");
    EXPECT_EQ(asked("ItemPunchRequest"), 0u);
    tap("btn_confirm");
    settle();
    EXPECT_TRUE(exists("explore_drilling"));

    describeWeapon(3);  // drilled elsewhere meanwhile
    tap("btn_change");
    settle();
    tap("btn_select");
    settle();
    tap("btn_confirm");
    EXPECT_EQ(asked("ItemPunchRequest"), 1u);
    EXPECT_TRUE(exists("explore_area"));
}

TEST_F(CraftsmanTest, HeStaysUntilTheWeaponsAreListed) {
    refuse("GetItemListRequest", 1026, "ErrorResponse");
    open();
    meet("btn_age", "1");
    tap("btn_drill");
    settle();
    server().answer("GetItemListRequest", "GetItemListResponse", R"({"items": []})");
    tap("btn_drill");
    settle();
    EXPECT_EQ(rows("item_list"), 0);
}

}  // namespace
