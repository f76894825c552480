/*
 * Signs a player in, puts a new top menu over the game scene and works it with taps. What comes of
 * a tap is read from the widgets (which panel is enabled, which picture a tab shows), from the
 * list of started modules, or from a listener that takes the place of the modules. The notice
 * tests feed messages straight into the menu and then move the clock on in steps. SetUp leaves one
 * menu ready, and tests that need a fresh one call showMenu again.
 */
#include "core/data/LanguageManager.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/ui/GameScene.h"
#include "engine/services/NotificationCenter.h"
#include "engine/services/Recorder.h"
#include "engine/services/Settings.h"
#include "engine/ui/Widgets.h"
#include "shell/scene/CTopMenuLayer.h"
#include "tests/support/GameTest.h"

namespace {

// Hears what the menu asks of the modules.
class MenuListener : public CoreMVC::Mediator {
  public:
    inline static const std::string NAME = "MenuListener";
    MenuListener() : Mediator(NAME) {}
    std::vector<int> listNotificationInterests() const override {
        return {ModuleId::Personal,
                ModuleId::Social,
                ModuleId::Mail,
                ModuleId::News,
                ModuleId::Explore,
                ModuleId::Setting,
                PipeCode::P_SHOW_CHAT_VIEW,
                PipeCode::P_LOGOUT};
    }
    // Keeps id and type in the order of arrival, so that a test can compare the whole list and
    // also notices a message that came twice.
    void handleNotification(const CoreMVC::Notification& notification) override {
        heard.emplace_back(notification.getName(), notification.getType());
    }
    std::vector<std::pair<int, int>> heard;
};

class TopMenuTest : public GameTest {
  protected:
    // The setting is written before the menu is made, because a menu that doesn't find it shows a
    // welcome notice, which would mix with the notices that a test sends.
    void SetUp() override {
        GameTest::SetUp();
        signIn("guideId: 9");
        engine::Settings::instance().set("wellcomenews", true);
        showMenu();
    }
    // Replaces the menu, so menu_ refers to the newest one and its panels start anew.
    void showMenu() {
        menu_ = engine::create<CTopMenuLayer>();
        GameScene::getInstance()->initNavigator(menu_);
    }
    // The number of the open panel, 0 when all are closed, -1 when several are open.
    int openPanel() {
        // The first open panel puts its number here and a second one turns it into -1, which
        // further panels leave as it is. With panels 2 and 3 open the value goes 0, 2, -1, -1.
        int open = 0;
        for (int panel = 1; panel <= 4; panel++)
            if (find<engine::Widget>("top_menu/panel_" + std::to_string(panel))->enabled)
                open = open ? -1 : panel;
        return open;
    }
    std::vector<std::string> notices() {
        std::vector<std::string> texts;
        // The cast is unchecked: the children of notice_panel have to be labels. Empty labels are
        // left out, so no notice at all gives an empty list.
        for (const auto& child : find("notice_panel")->children())
            if (const auto& shown = static_cast<engine::Label&>(*child).text(); !shown.empty())
                texts.push_back(shown);
        return texts;
    }

    std::shared_ptr<CTopMenuLayer> menu_;
};

TEST_F(TopMenuTest, OneTabIsOpenAtATime) {
    bool open = false;
    // The observer is registered under this object, which therefore lives until the end of the
    // test.
    const auto owner = std::make_shared<int>();
    engine::NotificationCenter::instance().add(
        owner, CTopMenuLayer::MenuOpen, [&](engine::AnyRef object) { open = *object.as<const bool>(); });

    tap("img_social");
    EXPECT_EQ(openPanel(), 2);
    EXPECT_TRUE(open);
    tap("img_personal");
    tap("img_personal");  // stays open
    EXPECT_EQ(openPanel(), 1);
    EXPECT_EQ(picture("img_personal"), "persional_s_btn.png");
    EXPECT_EQ(picture("img_social"), "social_n_btn.png");

    // A touch on the menu beside its buttons closes the open panel, tells observers of MenuOpen
    // false and gives the tab its normal picture back.
    tap("top_menu");
    EXPECT_EQ(openPanel(), 0);
    EXPECT_FALSE(open);
    EXPECT_EQ(picture("img_personal"), "persional_n_btn.png");
}

TEST_F(TopMenuTest, TheTutorialKeepsTheMenuOpenUntilAButtonIsTouched) {
    // With this flag the same touch on the menu that closes a panel in the test above has to leave
    // panel 3 open.
    player().isGuilding = true;
    tap("img_city");
    tap("top_menu");
    EXPECT_EQ(openPanel(), 3);
    tap("btn_explore");
    EXPECT_EQ(openPanel(), 0);
    EXPECT_EQ(modules(), std::vector<int>{ModuleId::Explore});
}

TEST_F(TopMenuTest, EveryButtonLeadsToItsPlace) {
    player().armorInfo.level = 1;  // with no experience yet
    const auto listener = std::make_shared<MenuListener>();
    const auto core = CoreMVC::Facade::getInstance("MenuListener");
    core->registerMediator(listener);
    // The pipe gets the same ids that the mediator lists, so a row with a new id below needs an
    // addition in listNotificationInterests only.
    for (const int id : listener->listNotificationInterests())
        PipeManager::getInstance().registerObserver(id, *core);

    // Several buttons share an id, such as btn_mail and btn_chat with ModuleId::Mail. Only the
    // type, 1009 or 1010, tells them apart, so both are compared.
    const struct {
        const char* tab;
        const char* button;
        int id, type;
    } places[] = {
        {"img_personal", "btn_fund", ModuleId::Personal, 1},
        {"img_personal", "btn_credit", ModuleId::Personal, 2},
        {"img_personal", "btn_status", ModuleId::Personal, 3},
        {"img_personal", "btn_robot", ModuleId::Personal, 4},
        {"img_social", "btn_love", ModuleId::Social, 0},
        {"img_social", "btn_friend", PipeCode::P_SHOW_CHAT_VIEW, 0},
        {"img_social", "btn_mail", ModuleId::Mail, 1009},
        {"img_social", "btn_chat", ModuleId::Mail, 1010},
        {"img_city", "btn_news", ModuleId::News, 1000},
        {"img_city", "btn_welfare", ModuleId::News, 1003},
        {"img_city", "btn_condition", ModuleId::News, 1001},
        {"img_city", "btn_explore", ModuleId::Explore, 2000},
        {"img_set", "btn_gm", ModuleId::Setting, 1001},
        {"img_set", "btn_game_set", ModuleId::Setting, 1000},
        {"img_set", "btn_logout", PipeCode::P_LOGOUT, 0},
    };
    for (const auto& place : places) {
        PipeManager::getInstance().sendMessage(PipeCode::P_REMOVE_VIEWS);  // the place before
        showMenu();
        // Cleared after the old place is removed and the new menu is up, so that what remains
        // comes from the two taps of this row.
        listener->heard.clear();
        tap(place.tab);
        tap(std::string("top_menu/") + place.button);
        settle();
        // Compares with a list of exactly one pair: a button that sends nothing, sends twice or
        // also sends something else fails, and its name is printed.
        EXPECT_EQ(listener->heard, (std::vector{std::pair{place.id, place.type}})) << place.button;
    }
}

TEST_F(TopMenuTest, TheGuideIsAPageOfTheBrowser) {
    // Takes away the calls made so far, so that the single call counted below belongs to the
    // button.
    engine::takeCalls();
    tap("img_set");
    tap("btn_strategy");
    const auto calls = engine::takeCalls();
    // An assertion that ends the test, since calls[0] is read next.
    ASSERT_EQ(calls.size(), 1u);
    EXPECT_EQ(calls[0].service, "java");
    EXPECT_NE(calls[0].text.find("openURL"), std::string::npos);
}

TEST_F(TopMenuTest, ARobotThatCanRiseIsMarked) {
    // Set before the tab is opened, and the picture of the button is read once the panel is there.
    player().armorInfo.exp = 1'000'000;
    tap("img_personal");
    EXPECT_EQ(picture("btn_robot"), "common_up_robot.png");
}

TEST_F(TopMenuTest, NoticesScrollByOneAfterTheOther) {
    // The length in bytes that one step of scrolling covers, taken from the language's own text.
    // If SYMBOL_NEWS had 3 bytes, a step would be 60: a first field of 60 bytes takes 15 seconds,
    // one of 61 needs a second step and takes 30.
    const std::size_t step = 20 * LanguageManager::getInstance().getValue("SYMBOL_NEWS").size();
    menu_->sysInfoSMRes({std::string(step, 'a'), "A"});      // one step: 15 seconds
    menu_->sysInfoSMRes({std::string(step + 1, 'b'), "B"});  // one step and a rest: 30
    // An empty first field still gets its colon, and the percent sign has to come out as written
    // instead of being read as a format.
    menu_->sysInfoSMRes({"", "100%s"});                      // 15

    using Texts = std::vector<std::string>;
    // Seconds to wait, then what must be visible. The looks fall at 0.5, 1.5, 15.5, 16.5, 45.5,
    // 46.5 and 61.5 seconds, shortly after a notice should begin and shortly before it should end,
    // so a notice that is a second too long or overlaps the next one is noticed.
    const std::pair<float, Texts> steps[] = {
        {0.5f, {}},
        {1, {std::string(step, 'a') + ":A"}},
        {14, {std::string(step, 'a') + ":A"}},
        {1, {std::string(step + 1, 'b') + ":B"}},
        {29, {std::string(step + 1, 'b') + ":B"}},
        {1, {":100%s"}},
        {15, {}},
    };
    float now = 0;
    for (const auto& [seconds, expected] : steps) {
        tick(seconds);
        now += seconds;
        EXPECT_EQ(notices(), expected) << "at " << now << " s";
    }
}

TEST_F(TopMenuTest, ANewPlayerIsWelcomedOnce) {
    // Undoes what SetUp wrote, so that the next menu meets a player who hasn't been welcomed.
    engine::Settings::instance().erase("wellcomenews");
    showMenu();
    tick(2);
    EXPECT_EQ(notices().size(), 1u);
    // Another menu for the same player: the first one has to have noted the welcome, or it would
    // appear again.
    showMenu();
    tick(2);
    EXPECT_TRUE(notices().empty());
}

}  // namespace
