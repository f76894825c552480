#include "Login.pb.h"
#include "core/constants/NetCode.h"
#include "core/feature/Requests.h"
#include "core/feature/Views.h"
#include "core/ui/GameScene.h"
#include "engine/scene/Director.h"
#include "engine/services/NotificationCenter.h"
#include "tests/support/GameTest.h"

namespace {

using feature::ViewSlot;

class GameSceneTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        signIn();
    }
    static std::shared_ptr<engine::Node> named(const std::string& name) {
        auto node = engine::create<engine::Node>();
        node->name = name;
        return node;
    }
    static void queueTip(int key, const std::string& name) { feature::showTip(named(name), key); }
    // The children of one of the scene's containers, by name.
    static std::vector<std::string> shownIn(GameScene::Container container) {
        std::vector<std::string> names;
        for (const auto& child : GameScene::getInstance()->childByTag(container)->children())
            names.push_back(child->name);
        return names;
    }
    using Names = std::vector<std::string>;
};

TEST_F(GameSceneTest, HeldBackTipsComeByTheirKeysEveryThreeSeconds) {
    post(NetCode::G_CLOSE_TIP);
    queueTip(3007, "achievement");
    queueTip(0, "error");
    queueTip(3005, "level");
    queueTip(3005, "second level");  // one waits for each key
    tick(5);
    EXPECT_EQ(shownIn(GameScene::Overlay), Names{});

    post(NetCode::G_SHOW_TIP);
    const std::pair<float, Names> steps[] = {{0.25f, {}},         {0.1f, {"error"}}, {2.9f, {"error"}},
                                             {0.1f, {"level"}},   {2.9f, {"level"}}, {0.1f, {"achievement"}},
                                             {9, {"achievement"}}};
    float now = 0;
    for (const auto& [seconds, expected] : steps) {
        tick(seconds);
        now += seconds;
        EXPECT_EQ(shownIn(GameScene::Overlay), expected) << "at " << now << " s";
    }
}

TEST_F(GameSceneTest, ATipTakesThePlaceOfTheOneBeforeButNotOfAnUrgentOne) {
    queueTip(0, "first");
    queueTip(GameScene::UrgentTip, "log in again");
    queueTip(0, "second");
    EXPECT_EQ(shownIn(GameScene::Overlay), (Names{"second", "log in again"}));
}

TEST_F(GameSceneTest, EachSlotHoldsOneView) {
    const auto navigator = GameScene::getInstance()->childByTag(GameScene::Navigator);
    const struct {
        const char* name;
        ViewSlot slot;
        Names main, second, tip;
        bool navigatorShown;
    } steps[] = {
        {"home", ViewSlot::Main, {"home"}, {}, {}, true},
        {"settings", ViewSlot::Second, {"home"}, {"settings"}, {}, true},
        {"robot", ViewSlot::Tip, {"home"}, {"settings"}, {"robot"}, true},
        {"fight", ViewSlot::MainWithoutNavigator, {"fight"}, {}, {"robot"}, false},
        {"arena", ViewSlot::Tip, {"fight"}, {}, {"arena"}, false},
        {"mail", ViewSlot::Second, {"fight"}, {"mail"}, {"arena"}, true},
    };
    for (const auto& step : steps) {
        feature::showView(named(step.name), step.slot);
        EXPECT_EQ(shownIn(GameScene::MainView), step.main) << step.name;
        EXPECT_EQ(shownIn(GameScene::SecondView), step.second) << step.name;
        EXPECT_EQ(shownIn(GameScene::TipView), step.tip) << step.name;
        EXPECT_EQ(navigator->visible, step.navigatorShown) << step.name;
    }
    const auto again = GameScene::getInstance()->childByTag(GameScene::SecondView)->children()[0];
    feature::showView(again, ViewSlot::Second);
    EXPECT_EQ(shownIn(GameScene::SecondView), Names{"mail"});

    GameScene::getInstance()->removeView(2);
    EXPECT_EQ(shownIn(GameScene::TipView), Names{"arena"});
    GameScene::getInstance()->removeView(3);
    EXPECT_EQ(shownIn(GameScene::MainView), Names{});
    EXPECT_EQ(shownIn(GameScene::SecondView), Names{});
}

TEST_F(GameSceneTest, OneWaitLayerTakesAllTouches) {
    const auto scene = GameScene::getInstance();
    post(NetCode::G_NET_WAIT_OPEN);
    const auto wait = scene->childByTag(GameScene::WaitLayer);
    post(NetCode::G_NET_WAIT_OPEN);
    EXPECT_TRUE(wait);
    EXPECT_EQ(scene->childByTag(GameScene::WaitLayer), wait);
    EXPECT_TRUE(engine::Director::instance().touchesBlocked());

    post(NetCode::G_NET_WAIT_CLOSE);
    EXPECT_FALSE(scene->childByTag(GameScene::WaitLayer));
    EXPECT_FALSE(engine::Director::instance().touchesBlocked());
}

TEST_F(GameSceneTest, AFailedRequestIsSentAgainWhenThePlayerWants) {
    server().disturb("FeedBackRequest", host::Fault::Drop, 2);
    feature::sendRequest<proto::FeedBackRequestData>([](auto& request) { request.set_msg("Hello"); });
    for (int failures = 1; failures <= 2; ++failures) {
        settle();
        EXPECT_EQ(asked("FeedBackRequest"), static_cast<std::size_t>(failures));
        tap("retry_btn");
        EXPECT_FALSE(exists("retry_btn"));
    }
    settle();
    EXPECT_FALSE(exists("retry_btn"));
    const auto sent = server().requests("FeedBackRequest");
    ASSERT_EQ(sent.size(), 3u);
    EXPECT_EQ(sent[2].message->SerializePartialAsString(), sent[0].message->SerializePartialAsString());
}

TEST_F(GameSceneTest, WithoutARequestTheDownloadIsTriedAgain) {
    const auto listener = std::make_shared<int>(0);
    engine::NotificationCenter::instance().add(listener, NetCode::G_DOWNLOAD_ASSETS_RETRY,
                                               [&](engine::AnyRef) { ++*listener; });
    post(NetCode::G_NET_ERROR_SHOW_DIALOG);
    tap("retry_btn");
    EXPECT_EQ(*listener, 1);
    EXPECT_FALSE(exists("net_error"));
}

}  // namespace
