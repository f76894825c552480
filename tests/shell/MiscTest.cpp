/*
 * Drives the game's request and message paths from the outside and checks what comes back. A test
 * scripts the server's answer by request name, sends through a pipe, a facade or the feature
 * functions, and calls settle() before it looks at the outcome. That outcome shows up as a result
 * code on a pipe, a record posted by the notification center, a text on the screen or a request
 * that the server has kept. The fixture signs in a player with task 6 before each test, and some
 * tests swap that state for a user without a player. Several tests watch the wait layer, which has
 * to go once an answer is in, whether or not somebody listens for it.
 */
#include "Armor.pb.h"
#include "Common.pb.h"
#include "Consume.pb.h"
#include "Item.pb.h"
#include "Login.pb.h"
#include "SystemMsg.pb.h"
#include "combat/battle/CBattleMediator.h"
#include "core/constants/NetCode.h"
#include "core/data/GameClock.h"
#include "core/feature/Questions.h"
#include "core/feature/Requests.h"
#include "core/feature/Texts.h"
#include "core/model/BattleEnergy.h"
#include "core/model/CArmorEntity.h"
#include "core/model/CItem.h"
#include "core/model/CUser.h"
#include "core/model/RankInfo.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/modules/ResponsePipe.h"
#include "core/mvc/Facade.h"
#include "core/ui/GameScene.h"
#include "engine/services/NotificationCenter.h"
#include "tests/support/GameTest.h"

namespace {

// Stands for a screen's module: keeps the results that the pipe brings.
struct Listener : CoreMVC::Mediator {
    explicit Listener(int pipe) : Mediator("Listener"), pipe(pipe) {}
    // The pipe's number is also the name of the one notification this mediator wants, so results
    // for other pipes never reach codes.
    std::vector<int> listNotificationInterests() const override { return {pipe}; }
    void handleNotification(const CoreMVC::Notification& notification) override {
        // A body of another type gives null here and is passed over, so codes keeps nothing but
        // real server results, in order of arrival.
        if (const auto* result = notification.body<const ServerResponseInfo>()) codes.push_back(result->code);
    }
    int pipe;
    std::vector<int> codes;
};

class MiscTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn();
        // The task event tests depend on this value: event 8 counts for task 6, event 10 does not.
        player().taskId = 6;
    }
    // Two links are needed: the pipe has to know the facade, and the facade has to know the
    // mediator. Without either one codes would stay empty. The shared pointer is returned so that
    // a test can read the codes after settle().
    std::shared_ptr<Listener> listen(int pipe) {
        const auto facade = CoreMVC::Facade::getInstance("listener");
        PipeManager::getInstance().registerObserver(pipe, *facade);
        auto listener = std::make_shared<Listener>(pipe);
        facade->registerMediator(listener);
        return listener;
    }
    // The body is lent by address and is often a temporary, so it is valid only until sendMessage
    // returns. The type is taken from the argument; that is why callers write std::string("Ann"),
    // as a bare literal would hand over the address of a char array.
    template <class Body>
    void ask(int pipe, const Body& body) {
        PipeManager::getInstance().sendMessage(pipe, &body);
    }
    // Copies what is posted under the name.
    template <class Record>
    std::shared_ptr<std::vector<Record>> posted(const char* name) {
        auto records = std::make_shared<std::vector<Record>>();
        // The handler holds a bare pointer and does not own the list, so the list has to live as
        // long as posts can arrive. The tests keep the returned pointer in a local variable up to
        // their end.
        engine::NotificationCenter::instance().add(records, name,
                                                   [seen = records.get()](engine::AnyRef body) {
                                                       if (const auto* record = body.as<const Record>())
                                                           seen->push_back(*record);
                                                   });
        return records;
    }
    bool waits() { return GameScene::getInstance()->childByTag(GameScene::WaitLayer) != nullptr; }
};

// The plain request of these tests: it is sent on the default channel, so the wait layer shows
// until the answer has been handled. Tests that need the background channel name it themselves.
void sendFeedback() {
    feature::sendRequest<proto::FeedBackRequestData>([](auto& request) { request.set_msg("Hello"); });
}

TEST_F(MiscTest, AGenericAnswerReachesThePipeAndRenewsTheToken) {
    // The listener has to be in place before the answer comes, because a result is handed out once
    // and not kept for later listeners.
    const auto listener = listen(PipeCode::P_DRAW_SAVE_MONEY_RES);
    server().answerBytes("FeedBackRequest",
                         bytes({0, 0, 0, 0, 0, 9, 8, 0xDB, 4, 0x12, 2, 'T', '1', 0x18, 0}));
    sendFeedback();
    settle();
    EXPECT_EQ(listener->codes, std::vector{0});

    // A second request of another kind is sent just to read its token: "T1" came with the answer
    // before, so the renewed token is used for whatever is asked next.
    ask(PipeCode::P_GET_ENEMY_INFO, std::string("Ann"));
    settle();
    EXPECT_EQ(sent<proto::GetEnemyInfoRequestData>("GetEnemyInfoRequest").token(), "T1");
}

TEST_F(MiscTest, AnAnswerThatNobodyHearsEndsTheWait) {
    for (const int request : {8000, 699}) {  // one that has no pipe, one whose screen is gone
        server().answer("FeedBackRequest", "ServerResponse",
                        R"({"token": "T7", "proto": )" + std::to_string(request) + "}");
        sendFeedback();
        EXPECT_TRUE(waits());
        settle();
        EXPECT_FALSE(waits()) << request;
        // The token is taken from the answer even though no module hears the result. Otherwise the
        // next request would still carry the old one.
        EXPECT_EQ(DataSource::getInstance().token(), "T7");
    }
}

TEST_F(MiscTest, ARefusalThatNoModuleHearsIsToldToWhoWaitsForIt) {
    // Hides the fixture's own refuse within this test. Here the second argument is the proto that
    // the answer names, while the code is 1043 throughout.
    const auto refuse = [this](const char* request, int proto) {
        server().answer(request, "ServerResponse",
                        R"({"code": 1043, "proto": )" + std::to_string(proto) + "}");
    };
    refuse("FeedBackRequest", 699);
    sendFeedback();
    settle();
    EXPECT_EQ(text("description"), feature::languageText("ERROR_1043"));
    // Gives the message time to leave the screen. The last check of this test expects no
    // description at all, so a leftover from the first half would spoil it.
    tick(4);

    // Now the refused request runs in the background while the feedback, which is accepted, holds
    // the wait layer. A refusal may be told only to a player who waits for that very request, so
    // being busy with another one is not enough.
    refuse("GetNewsRequest", 8000);
    accept("FeedBackRequest");
    feature::sendRequest<proto::GetNewsRequestData>(feature::Channel::Background);
    sendFeedback();  // the player waits, but for something else
    settle();
    refuse("TigerTaskUpdateCompleteRequest", 761);
    pipe(PipeCode::P_TASK_EVENT, 8);  // what task 6 asks for
    settle();
    // Shows that the refused report really went out; without this the missing message below would
    // prove nothing.
    EXPECT_EQ(asked("TigerTaskUpdateCompleteRequest"), 1u);
    EXPECT_FALSE(exists("description"));
}

TEST_F(MiscTest, AGameThatEndsDuringARequestHandsNothingOnToTheNext) {
    signIn("guideId: 9");  // asks for the day's news at home
    start(ModuleId::Main);
    pipe(PipeCode::P_REMOVE_VIEWS);  // the place that the player left; the next one was asked for
    sendFeedback();
    // There is no settle() before this, so the feedback is still open when the game ends. The new
    // game then sends one of its own, and its wait has to end without being upset by the old
    // request.
    relaunch();
    signIn();
    sendFeedback();
    settle();
    EXPECT_FALSE(waits());
}

TEST_F(MiscTest, AnErrorIsShownAndEndsTheWait) {
    server().answerBytes("FeedBackRequest", bytes({0, 1, 0, 0, 0, 3, 8, 0xB5, 8}));
    sendFeedback();
    EXPECT_TRUE(waits());
    settle();
    EXPECT_EQ(text("description"), "Your awareness is too low.");
    EXPECT_FALSE(waits());
}

TEST_F(MiscTest, ALostSessionLeadsToTheLoginAlsoWithoutACharacter) {
    const std::pair<const char*, const char*> answers[] = {
        {"ErrorResponse", R"({"code": 501})"},
        {"ServerResponse", R"({"code": 501, "proto": 602})"},  // for a screen that shows refusals itself
    };
    for (const auto& [form, fields] : answers) {
        SCOPED_TRACE(form);
        const auto screen = listen(PipeCode::P_DRAW_SAVE_MONEY_RES);
        // A user without a player is the state between login and the choice of a character. The
        // assertion below makes sure that no player is left from SetUp, since the test would
        // otherwise check the ordinary case.
        DataSource::getInstance().setUser(std::make_shared<CUser>(proto::User()));
        ASSERT_FALSE(DataSource::getInstance().getPlayer());
        server().answer("LoginRequest", form, fields);
        // Tips are held back while the answer comes in, so the expired login has to be remembered
        // until G_SHOW_TIP and must not get lost.
        post(NetCode::G_CLOSE_TIP);
        proto::LoginRequestData login;
        login.set_name("Ann");
        login.set_password("secret");
        feature::sendMessage(login);
        settle();
        EXPECT_FALSE(waits());

        post(NetCode::G_SHOW_TIP);
        // A level-up is posted as a rival for the overlay. The message about the login has to be
        // the one on the screen all the same.
        post(NetCode::G_NET_LEVEL_UP);
        tick(4);
        EXPECT_EQ(text("overlay/label_body"), "Your login has expired. Please log in again.");
        tap("overlay/btn_1");
        EXPECT_FALSE(exists("overlay/label_body"));
        EXPECT_EQ(modules(), std::vector<int>{ModuleId::Login});
        // The second form of the answer needs a fresh start, because the first pass has ended at
        // the login with all other modules closed.
        relaunch();
        signIn();
    }
}

TEST_F(MiscTest, LoggingOutLeavesOnlyTheWayIn) {
    // The logout is sent as a message on the push channel, so the channel has to be open before
    // P_LOGOUT or waitFor would find nothing.
    openPushChannel();
    start(ModuleId::Main);
    start(ModuleId::Chat);
    start(ModuleId::Setting, 1000);
    pipe(PipeCode::P_LOGOUT);
    ASSERT_TRUE(server().waitFor("LogoutCM"));
    EXPECT_EQ(sent<proto::LogoutCMData>("LogoutCM").playerid(), "p1");
    // The count of PlayerLiveCM has to stay at the one from before the logout. If the messages
    // went on, this stretch of time would raise it above 1.
    tick(31);
    EXPECT_EQ(asked("PlayerLiveCM"), 1u);  // nobody is there any more
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::Login});
    auto cores = game().cores();
    // The order of the cores is of no interest here, so both sides are compared in alphabetical
    // order.
    std::sort(cores.begin(), cores.end());
    EXPECT_EQ(cores,
              (std::vector<std::string>{"CLoginModuleFacade", "CMiscModuleFacade", "CSceneModuleFacade"}));
}

TEST_F(MiscTest, APlaceNeedsAPlayer) {
    // Replaces the signed-in user by one without a player. Starting the module then has to leave
    // the second view empty instead of building a screen on a player who is not there.
    DataSource::getInstance().setUser(std::make_shared<CUser>(proto::User()));
    start(ModuleId::Personal, 5);
    EXPECT_TRUE(find("second_view")->children().empty());
}

// Whichever module had asked: a player always has a screen.
TEST_F(MiscTest, ARefusedHomeLeadsToTheCity) {
    player().area = 1;
    // The same refusal is tried in both forms of answer, since they take different ways through
    // the client.
    for (const char* refusal : {"ErrorResponse", "ServerResponse"}) {
        start(ModuleId::Main);
        start(ModuleId::Community);
        settle();
        pipe(PipeCode::P_REMOVE_VIEWS);  // as if the neighbourhood had been all there was
        start(ModuleId::Community);
        settle();
        server().answer("GetFurnitureAndBagInfoRequest", refusal, R"({"proto": 1, "code": 1160})");
        tap("btn_gohome");
        settle();
        // This tap is the check itself: btn_house belongs to the city, so it can be used only if
        // the refusal has led there.
        tap("btn_house");
    }
}

TEST_F(MiscTest, NoPopUpOfTheLastPlayerCoversTheLogin) {
    pipe(PipeCode::P_SHOW_SET_BATTLE);
    EXPECT_TRUE(exists("btn_autoset"));
    pipe(PipeCode::P_LOGOUT);
    EXPECT_FALSE(exists("btn_autoset"));
    tap("btn_enter");
}

TEST_F(MiscTest, LevelUpsAreShownOneAfterTheOther) {
    // Level-ups posted between G_CLOSE_TIP and G_SHOW_TIP are collected. The robot's was posted
    // first, yet the player's own is shown first, so the order on the screen is not the order of
    // posting.
    post(NetCode::G_CLOSE_TIP);
    post(NetCode::G_ARMOR_LEVEL_UP);
    post(NetCode::G_NET_LEVEL_UP);
    post(NetCode::G_SHOW_TIP);
    tick(0.4f);
    EXPECT_EQ(text("overlay/label_up_text"), "You reached a new level!");
    tick(3);
    EXPECT_EQ(text("overlay/label_up_text"), "Your robot reached a new level!");
}

TEST_F(MiscTest, ItemsComeAsRecordsOfTheClient) {
    const auto lists = posted<std::vector<CItem>>(NetCode::G_ITEM_LIST);
    // The second item has nothing but an id, which shows that a sparse record is still taken into
    // the list and not dropped.
    server().answer("GetItemListRequest", "GetItemListResponse",
                    R"({"items": [{"id": "a", "itemid": 61000, "count": 2}, {"id": "b"}]})");
    // The query's 3 becomes the item type and {1, 4} the subtypes. A query that begins with 0
    // yields a request with no command set.
    ask(PipeCode::P_GET_ITEM_LIST, ItemListQuery{0, 3, {1, 4}});
    settle();
    const auto request = sent<proto::GetItemListRequestData>("GetItemListRequest");
    EXPECT_EQ(request.itemtype(), 3);
    EXPECT_EQ(std::vector<int>(request.subtype().begin(), request.subtype().end()), (std::vector{1, 4}));
    EXPECT_FALSE(request.has_command());
    // One answer makes one post that carries the whole list: a single entry in lists, with two
    // items inside.
    ASSERT_EQ(lists->size(), 1u);
    ASSERT_EQ(lists->at(0).size(), 2u);
    EXPECT_EQ(lists->at(0)[0].count, 2);
    EXPECT_EQ(lists->at(0)[1].id, "b");
}

TEST_F(MiscTest, OpponentsWeaponsAndScoutsAnswer) {
    const auto enemies = posted<RankInfo>(NetCode::G_ENEMY_INFO);
    const auto weapons = posted<CArmorChildEntity>(NetCode::G_ITEM);
    const auto reports = posted<FightRecon>(NetCode::G_RECON_REQ);
    // The answer leaves out the wins, and the record then has to show 0 for them.
    server().answer("GetEnemyInfoRequest", "GetEnemyInfoResponse",
                    R"({"name": "Ann", "defendPower": 8, "magnetic": 9, "avatar": "h1.png"})");
    server().answer("GetFightEquipInfoRequest", "GetFightEquipInfoResponse",
                    R"({"info": {"equipid": "w1", "equipItemid": 61002, "hole": 2}})");
    server().answer("FightRecceRequest", "FightRecceResponse",
                    R"({"allAttack": 6, "attack_1": 1, "attack_2": 2, "attack_3": 3})");
    // All three questions are asked before settle(), so each answer has to find its own
    // notification while the others are under way.
    ask(PipeCode::P_GET_ENEMY_INFO, std::string("Ann"));
    ask(PipeCode::P_GET_WEAPON_INFO, std::string("w1"));
    ask(PipeCode::P_FIGHT_RECON, 4);
    settle();

    ASSERT_EQ(enemies->size(), 1u);
    EXPECT_EQ(enemies->at(0).defendPower, 8);
    EXPECT_EQ(enemies->at(0).win, 0);
    EXPECT_EQ(enemies->at(0).magnetic, 9);
    ASSERT_EQ(weapons->size(), 1u);
    EXPECT_EQ(weapons->at(0).slotCount, 5);  // three of its kind and two drilled ones
    ASSERT_EQ(reports->size(), 1u);
    EXPECT_EQ(reports->at(0).attack_3, 3);
    EXPECT_EQ(sent<proto::FightRecceRequestData>("FightRecceRequest").type(), 4);
}

TEST_F(MiscTest, PaymentsAndTheEnergySplitCarryTheirNumbers) {
    ask(PipeCode::P_CONSUME_MONEY, 30);
    const BattleEnergy energy{"e", "m", "s", 1, 2, 3};
    // Goes straight to the module's facade, not through a pipe. The struct stays on the stack of
    // this test, so the address is good until the test ends.
    CoreMVC::Facade::getInstance("CMiscModuleFacade")->sendNotification(BattleNote::SaveEnergy, &energy);
    settle();
    const auto payment = sent<proto::ConsumeMoneyRequestData>("ConsumeMoneyRequest");
    EXPECT_EQ(payment.type(), 2);
    EXPECT_EQ(payment.num(), 30);
    const auto split = sent<proto::EquipMoveRequestData>("EquipMoveRequest");
    // Distinct letters and numbers are used so that a mix-up shows: "m" has to arrive as the
    // magnetic id and 3, the last value, as the strength.
    EXPECT_EQ(split.magnetic(), "m");
    EXPECT_EQ(split.strengthvalue(), 3);
}

TEST_F(MiscTest, OnlyWhatTheTaskAsksForIsReported) {
    pipe(PipeCode::P_TASK_EVENT, 10);
    // Event 10 does not belong to task 6, so nothing is sent and no wait begins.
    EXPECT_FALSE(waits());
    pipe(PipeCode::P_TASK_EVENT, 8);  // what task 6 asks for
    EXPECT_TRUE(waits());
    settle();
    EXPECT_EQ(asked("TigerTaskUpdateCompleteRequest"), 1u);
    EXPECT_FALSE(waits());
}

TEST_F(MiscTest, PushesSetTheClockAndTellTheNews) {
    openPushChannel();
    const auto trends = posted<CTodayTrend>(NetCode::S_SEND_TREND_INFO);
    server().push("CityNewsSM", R"({"name": "Ann", "info": ["moved", "again"]})");
    settle();
    ASSERT_EQ(trends->size(), 1u);
    EXPECT_EQ(trends->at(0).infoVec.at(1), "again");
    // The trend is posted to listeners and also stored, so a newspaper opened later can still list
    // it.
    EXPECT_EQ(DataSource::getInstance().todayTrends().size(), 1u);

    player().guideId = 5;
    pipe(PipeCode::P_GUIDE_COMPLETE);
    ASSERT_TRUE(server().waitFor("GuideCompleteCM"));
    EXPECT_EQ(sent<proto::GuideCompleteCMData>("GuideCompleteCM").guideid(), 5);

    MessageWrapper live;
    auto time = std::make_unique<proto::PlayerLiveSMData>();
    // The time is in milliseconds and the clock counts whole seconds: 1400000123999 divided by
    // 1000 gives 1400000123, with the remaining 999 cut off. Rounding would give 1400000124 and
    // fail.
    time->set_time(1'400'000'123'999);
    live.message = std::move(time);
    // The wrapper owns the message and lives on this stack frame; the post lends it by address,
    // and the clock is checked right after, without settle().
    engine::NotificationCenter::instance().post(NetCode::S_PLAYERLIVESM, &live);
    EXPECT_EQ(GameClock::getInstance().seconds(), 1'400'000'123);
}

}  // namespace
