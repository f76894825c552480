/*
 * Drives the tools that look up widgets by path, describe the screen as text and imitate touches,
 * on small JSON layouts laid over the running game. The fixture starts the game and then calls
 * show(), which writes a layout to the data folder, loads it into a fresh layer and puts that
 * layer into the scene. A test may call show() again in its midst, and the former layer is taken
 * out first. Lookups start from the whole scene, so the game's own widgets, such as main_view, can
 * be found beside those of the layout.
 */
#include <filesystem>

#include "Login.pb.h"
#include "Protocol.pb.h"
#include "core/feature/Requests.h"
#include "engine/base/Format.h"
#include "engine/scene/Director.h"
#include "engine/scene/Sprite.h"
#include "engine/services/Files.h"
#include "engine/services/NotificationCenter.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"
#include "engine/ui/UILayer.h"
#include "engine/ui/Widgets.h"
#include "host/driver/Describe.h"
#include "tests/support/GameTest.h"

namespace {

// The order of the children matters: "cover" comes after "below", takes touches and spans 440 to
// 560 by 260 to 340, so a tap on "below" is stopped by it. The limit of five characters on "words"
// and the tag 801 are also relied on by tests further down.
constexpr const char* Layout = R"({"panel": "root", "size": [640, 360], "children": [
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
        // The base comes first, because show() needs its data folder and a running scene.
        GameTest::SetUp();
        show(Layout);
    }
    // Returns nothing because ASSERT_TRUE needs a void function. A failed write ends only this
    // call, not the test that made it.
    void show(const std::string& text) {
        // Null on the first call, from SetUp().
        if (screen_) screen_->removeFromParent();
        const std::string file = dataFolder() + "/screen.json";
        ASSERT_TRUE(engine::Files::write(file, text));
        screen_ = engine::create<engine::UILayer>();
        screen_->addChild(engine::loadLayout(file));
        engine::Director::instance().scene()->addChild(screen_, 100);
    }
    void TearDown() override {
        // Lets go of the layer before the base takes down the game it belongs to.
        screen_.reset();
        GameTest::TearDown();
    }

  private:
    std::shared_ptr<engine::UILayer> screen_;
};

// A path may skip levels ("root/rows/name" leaves out the row). A number after a colon picks among
// widgets of one name and counts from 1, while a number in brackets picks a child and counts from
// 0, so "name:2" and "rows/[1]/name" are the same label. "@801" goes by the tag.
TEST_F(DriverTest, FindsWidgetsByTheirPaths) {
    for (const auto& [path, expected] :
         std::vector<std::pair<std::string, std::string>>{{"plain", "Hello"},
                                                          {"root/rows/name", "first"},
                                                          {"name:2", "second"},
                                                          {"rows/[1]/name", "second"},
                                                          {"root/@801", "first"}})
        EXPECT_EQ(text(path), expected) << path;
    // Malformed paths such as "[x]" or "/" must count as not found, just like a number past the
    // end: there are two names and two rows, so "name:3" and "rows/[2]" lead nowhere.
    for (const std::string path :
         {"nobody", "plain/name", "name:3", "rows/[2]", "rows/[-1]", "@5", "/", "[x]"})
        EXPECT_FALSE(exists(path)) << path;

    // The path that is shown for a widget leads to it.
    const auto scene = engine::Director::instance().scene();
    // The widgets are compared and not the spellings, as pathTo() may choose another path than the
    // one used here.
    for (const std::string path : {"send", "rows/[1]/name", "name", "main_view"})
        EXPECT_EQ(find(host::pathTo(*scene, *find(path))), find(path));
}

// A bare name prefers a widget that is shown and falls back to a hidden one if there is no other.
// With a number it goes by the order in the tree, shown or not. Both pages hold a "join", so
// turning the page changes what "join" means but not what "join:1" means.
TEST_F(DriverTest, APlainNameMeansWhatIsShown) {
    show(R"({"panel": "root", "size": [640, 360], "children": [
        {"button": "buy", "text": "hidden", "visible": false},
        {"pages": "pages", "size": [300, 300], "children": [
            {"panel": "page", "children": [{"button": "join", "text": "one"}]},
            {"panel": "page", "children": [{"button": "join", "text": "two"}, {"button": "buy", "text": "shown"}]}]}]})");
    EXPECT_EQ(text("join"), "one");
    EXPECT_EQ(text("buy"), "hidden");  // none is shown
    // Pages count from 0, so this turns to the second one.
    find<engine::PageView>("pages")->scrollToPage(1);
    EXPECT_EQ(text("join"), "two");
    EXPECT_EQ(text("join:1"), "one");
    EXPECT_EQ(text("buy"), "shown");
    const auto scene = engine::Director::instance().scene();
    // Here the spelling counts: the shown button gets the bare name although it is second in the
    // tree, and the hidden one needs its number.
    for (const std::string path : {"join", "join:1"}) EXPECT_EQ(host::pathTo(*scene, *find(path)), path);
}

// What can be touched stands in brackets, and a name with a space is quoted as well. An image has
// no state of its own, yet "music" is told as off with the picture it has here. The second row
// starts 40 down a list that is 50 high, but scrolling reaches its button, so it is listed.
// "beside" lies at 400 in a list 300 wide, where no scrolling helps.
TEST_F(DriverTest, TheScreenIsToldAsOneCanTouchIt) {
    show(R"({"panel": "root", "size": [640, 360], "children": [
        {"button": "a name", "text": "Go", "at": [100, 300]},
        {"label": "verse", "text": "one\ntwo", "at": [20, 200]},
        {"checkbox": "agree", "at": [300, 300], "selected": true},
        {"image": "music", "at": [400, 300], "image_name": "check_n_icon.png"},
        {"slider": "volume", "at": [500, 300], "percent": 40},
        {"list": "rows", "at": [20, 10], "size": [300, 50], "children": [
            {"panel": "row", "size": [300, 40], "children": [{"button": "beside", "at": [400, 20]}]},
            {"panel": "row", "size": [300, 40], "children": [{"button": "below", "at": [100, 20]}]}]}]})");
    const auto figure = std::make_shared<engine::Armature>("float");
    figure->play("dive");
    // One above the layer of show(), which lies at 100.
    engine::Director::instance().scene()->addChild(figure, 101);
    const std::string screen = host::describeScreen(*engine::Director::instance().scene());
    for (const char* line : {"[\"a name\"]  Go\n", "[agree]  (on)\n", "music  (off)\n", "[volume]  (40 %)\n",
                             "[rows/[1]/below]\n", "verse  one\n      two\n", "float  (moves: dive)\n"})
        EXPECT_NE(screen.find(line), std::string::npos) << line << "in\n" << screen;
    EXPECT_EQ(screen.find("beside"), std::string::npos) << screen;
}

// A touchable panel that fills the 640 by 360 screen counts as a page: what lies outside it is
// neither listed nor tapped. At a height of 300 it is no page, and "far" can be reached again.
// What the panel itself holds works in both cases, even "near" at a height of 700.
TEST_F(DriverTest, NobodyReachesAroundAPage) {
    const std::string screen = R"({"panel": "root", "size": [640, 360], "children": [
        {"button": "far", "at": [100, 900], "size": [100, 40]},
        {"panel": "page", "at": [0, 0], "size": [640, %d], "touch": true, "children": [
            {"button": "near", "at": [300, 700], "size": [100, 40]},
            {"list": "rows", "at": [20, 10], "size": [600, 50], "children": [
                {"panel": "row", "size": [600, 40], "children": [{"button": "first"}]},
                {"panel": "row", "size": [600, 40], "children": [{"button": "last"}]}]}]}]})";
    for (const bool isPage : {true, false}) {
        show(engine::formatText(screen, isPage ? 360 : 300));
        const std::string seen = host::describeScreen(*engine::Director::instance().scene());
        EXPECT_EQ(seen.find("[far]") == std::string::npos, isPage) << seen;
        EXPECT_EQ(game().tap("far").ok, !isPage);
        for (const std::string name : {"near", "first", "last"}) {
            EXPECT_NE(seen.find(name + "]"), std::string::npos) << seen;
            tap(name);
        }
    }
}

// On success the outcome's text is the path of the widget touched; on failure it is the reason,
// which must name what stands in the way.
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
    // The field takes five characters, so the sixth of "ninety" is dropped.
    EXPECT_EQ(text("words"), "ninet");
    // Both ends are tried, as well as a value between them that must come out exactly.
    for (const int percent : {100, 37, 0}) {
        slide("volume", percent);
        EXPECT_EQ(find<engine::Slider>("volume")->percent(), percent);
    }
    // Held to the end of the test, so the same button that took a tap at the start now refuses it.
    const auto block = engine::Director::instance().blockTouches();
    EXPECT_NE(game().tap("send").text.find("blocked"), std::string::npos);
}

TEST_F(DriverTest, SettlesWhenTheReplyHasArrived) {
    proto::FeedBackRequestData request;
    request.set_token("T0");
    request.set_playerid("p1");
    request.set_msg("Hello");
    // The request is copied into the handler, which stays with the button. Sending at Ended alone
    // makes one tap one request.
    find<engine::Button>("send")->onTouch([request](engine::Widget&, engine::TouchEvent event) {
        if (event == engine::TouchEvent::Ended) feature::sendMessage(request);
    });
    const auto owner = std::make_shared<int>();
    int replies = 0;
    engine::NotificationCenter::instance().add(owner, "ServerResponse", [&](engine::AnyRef) { replies++; });
    tap("send");
    // tap() doesn't wait for the server. The reply is told only during settle(), so a test must
    // settle before it looks at what a reply changes.
    EXPECT_EQ(replies, 0);
    settle();
    EXPECT_EQ(replies, 1);
    EXPECT_EQ(server().requests("FeedBackRequest").size(), 1U);
}

// relaunch() starts the game without the test's layer, hence no "send", but leaves the files of
// the data folder where they are.
TEST_F(DriverTest, StartsAnewWithTheSameDataFolder) {
    ASSERT_TRUE(engine::Files::write(dataFolder() + "/kept", "x"));
    relaunch();
    EXPECT_FALSE(exists("send"));
    EXPECT_TRUE(exists("main_view"));
    EXPECT_TRUE(std::filesystem::exists(dataFolder() + "/kept"));
}

}  // namespace
