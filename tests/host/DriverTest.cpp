#include <filesystem>

#include "Login.pb.h"
#include "Protocol.pb.h"
#include "core/feature/Requests.h"
#include "engine/scene/Director.h"
#include "engine/services/Files.h"
#include "engine/services/NotificationCenter.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"
#include "engine/ui/UILayer.h"
#include "engine/ui/Widgets.h"
#include "host/driver/Describe.h"
#include "tests/support/GameTest.h"

namespace {

constexpr const char* layout = R"({"panel": "root", "size": [640, 360], "children": [
    {"button": "send", "text": "Send", "at": [100, 300], "size": [100, 40]},
    {"button": "off", "at": [300, 300], "size": [100, 40], "enabled": false},
    {"button": "below", "at": [500, 300], "size": [100, 40]},
    {"panel": "cover", "at": [440, 260], "size": [120, 80], "touch": true},
    {"label": "plain", "text": "Hello", "at": [20, 200]},
    {"field": "words", "at": [120, 150], "size": [200, 40], "max_length": 5},
    {"slider": "volume", "at": [400, 150], "size": [200, 40]},
    {"list": "rows", "at": [20, 10], "size": [600, 100], "children": [
        {"panel": "row", "size": [600, 40], "children": [{"label": "name", "text": "first", "tag": 801}]},
        {"panel": "row", "size": [600, 40], "children": [{"label": "name", "text": "second"}]}]}]})";

// A screen of the test's own, over the game's.
class DriverTest : public GameTest {
  protected:
    void SetUp() override {
        GameTest::SetUp();
        const std::string file = dataFolder() + "/screen.json";
        ASSERT_TRUE(engine::Files::write(file, layout));
        const auto screen = engine::create<engine::UILayer>();
        screen->addChild(engine::loadLayout(file));
        engine::Director::instance().scene()->addChild(screen, 100);
    }
};

TEST_F(DriverTest, FindsWidgetsByTheirPaths) {
    for (const auto& [path, expected] :
         std::vector<std::pair<std::string, std::string>>{{"plain", "Hello"},
                                                          {"root/rows/name", "first"},
                                                          {"name:2", "second"},
                                                          {"rows/[1]/name", "second"},
                                                          {"root/@801", "first"}})
        EXPECT_EQ(text(path), expected) << path;
    for (const std::string path :
         {"nobody", "plain/name", "name:3", "rows/[2]", "rows/[-1]", "@5", "/", "[x]"})
        EXPECT_FALSE(exists(path)) << path;

    // The path that is shown for a widget leads to it.
    const auto scene = engine::Director::instance().scene();
    for (const std::string path : {"send", "rows/[1]/name", "name", "main_view"})
        EXPECT_EQ(find(host::pathTo(*scene, *find(path))), find(path));
}

TEST_F(DriverTest, TouchesLikeAPerson) {
    EXPECT_EQ(game().tap("send").text, "send");
    for (const auto& [path, reason] :
         std::vector<std::pair<std::string, std::string>>{{"off", "not enabled"},
                                                          {"below", "covered by cover"},
                                                          {"plain", "takes no touches"},
                                                          {"gone", "no \"gone\""}}) {
        const auto outcome = game().tap(path);
        EXPECT_FALSE(outcome.ok);
        EXPECT_NE(outcome.text.find(reason), std::string::npos) << outcome.text;
    }
    type("words", "ninety");
    EXPECT_EQ(text("words"), "ninet");
    for (const int percent : {100, 37, 0}) {
        slide("volume", percent);
        EXPECT_EQ(find<engine::Slider>("volume")->percent(), percent);
    }
    const auto block = engine::Director::instance().blockTouches();
    EXPECT_NE(game().tap("send").text.find("blocked"), std::string::npos);
}

TEST_F(DriverTest, SettlesWhenTheReplyHasArrived) {
    proto::FeedBackRequestData request;
    request.set_token("T0");
    request.set_playerid("p1");
    request.set_msg("Hello");
    find<engine::Button>("send")->onTouch([request](engine::Widget&, engine::TouchEvent event) {
        if (event == engine::TouchEvent::Ended) feature::sendMessage(request);
    });
    const auto owner = std::make_shared<int>();
    int replies = 0;
    engine::NotificationCenter::instance().add(owner, "ServerResponse", [&](engine::AnyRef) { replies++; });
    tap("send");
    EXPECT_EQ(replies, 0);
    settle();
    EXPECT_EQ(replies, 1);
    EXPECT_EQ(server().requests("FeedBackRequest").size(), 1U);
}

TEST_F(DriverTest, StartsAnewWithTheSameDataFolder) {
    ASSERT_TRUE(engine::Files::write(dataFolder() + "/kept", "x"));
    relaunch();
    EXPECT_FALSE(exists("send"));
    EXPECT_TRUE(exists("main_view"));
    EXPECT_TRUE(std::filesystem::exists(dataFolder() + "/kept"));
}

}  // namespace
