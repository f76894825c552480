/*
 * Checks how views, the menu bar, notices, prompts and the tutorial's offer share the scene. Views
 * are put into named slots, either directly or through a pipe, and the tests then look at the
 * children of those slots. The menu bar comes with a main view and carries the notices that the
 * server pushes, so a notice needs a bar to be seen. Prompts and the tutorial's offer appear above
 * the rest.
 */
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "core/ui/GameScene.h"
#include "core/ui/UiCreateFunction.h"
#include "engine/services/Audio.h"
#include "engine/services/Recorder.h"
#include "engine/services/Settings.h"
#include "engine/ui/Widgets.h"
#include "shell/scene/CTopMenuLayer.h"
#include "shell/scene/PromptLayer.h"
#include "tests/support/GameTest.h"

namespace {

using feature::ViewSlot;

class SceneTest : public GameTest {
  protected:
    // A bare node is enough as a view, because these tests ask only where it ends up and what
    // happens around it.
    std::shared_ptr<engine::Node> show(ViewSlot slot) {
        const auto view = std::make_shared<engine::Node>();
        feature::showView(view, slot);
        return view;
    }
    // The menu bars on the scene; a sound scene has one at most.
    std::vector<std::shared_ptr<engine::Node>> menus() { return find("navigator")->children(); }

    // The text is set into the JSON as it stands, so it must hold no quotes or backslashes.
    // settle() delivers the push, and the two seconds after it let the notice come up on the bar.
    void pushNotice(const std::string& text) {
        server().push("SysMsgSM", R"({"title": "News", "msg": ")" + text + R"("})");
        settle();
        tick(2);
    }
    // Compares whole labels, so callers give title and message joined by a colon, such as
    // "News:rain".
    bool notesShow(const std::string& text) {
        const auto panel = find("notice_panel");
        for (const auto& child : panel->children())
            if (const auto label = std::dynamic_pointer_cast<engine::Label>(child))
                if (label->text() == text) return true;
        return false;
    }
    void openChannel() {
        openPushChannel();
        engine::Settings::instance().set("wellcomenews", true);  // the welcome would scroll by first
    }
};

TEST_F(SceneTest, EachMainViewHasOneMenuBarOfItsOwn) {
    signIn();
    openChannel();
    show(ViewSlot::Main);
    // A weak pointer, so that the test itself does not keep the old bar alive. It expires only if
    // the scene has let go of the bar.
    const std::weak_ptr<engine::Node> first = menus().at(0);
    show(ViewSlot::Main);
    ASSERT_EQ(menus().size(), 1u);
    EXPECT_TRUE(first.expired());

    // This one is held on purpose: while it lives, no new bar can get the same address, so equal
    // pointers below mean the same bar.
    const auto second = menus().at(0);
    // None of these slots may replace the bar or add a second one, not even the main view that
    // comes without a navigator.
    for (const ViewSlot slot : {ViewSlot::Second, ViewSlot::Tip, ViewSlot::MainWithoutNavigator}) show(slot);
    ASSERT_EQ(menus().size(), 1u);
    EXPECT_EQ(menus().at(0), second);

    pushNotice("rain");
    EXPECT_TRUE(notesShow("News:rain"));
}

TEST_F(SceneTest, NoticesWithoutAMenuBarAreDropped) {
    signIn();
    openChannel();
    pushNotice("early");
    pipe(PipeCode::P_SHOW_NAVIGATOR, 1);  // the music starts all the same
    EXPECT_TRUE(engine::Audio::instance().isBackgroundPlaying());

    show(ViewSlot::Main);
    // Time for a kept notice to show up, if there were one. The early notice came before any bar
    // existed and must not be made up for.
    tick(2);
    EXPECT_FALSE(notesShow("News:early"));

    post("REMOVE_TOP_MENU");
    pushNotice("late");
    EXPECT_TRUE(menus().empty());
}

TEST_F(SceneTest, TheMenuLeavesOtherMusicAlone) {
    signIn();
    engine::Audio::instance().playBackground("sound/other.mp3", true);
    // Empties the record, which already holds the music started by the test itself. What is taken
    // after the pipe call then stems from the menu alone.
    engine::takeCalls();
    pipe(PipeCode::P_SHOW_NAVIGATOR);
    for (const auto& call : engine::takeCalls()) EXPECT_NE(call.service, "audio") << call.text;
}

TEST_F(SceneTest, RemovingTheViewsKeepsTheMenuAndTheTipView) {
    signIn();
    for (const ViewSlot slot : {ViewSlot::Main, ViewSlot::Second, ViewSlot::Tip}) show(slot);
    pipe(PipeCode::P_SHOW_SYS_MSG_BAR);
    EXPECT_EQ(find("system_messages")->children().size(), 1u);
    pipe(PipeCode::P_REMOVE_VIEWS);
    for (const char* cleared : {"main_view", "second_view", "system_messages"})
        EXPECT_TRUE(find(cleared)->children().empty()) << cleared;
    // The menu and the tip view outlive the clearing, so whoever removes the views must not count
    // on an empty scene.
    for (const char* kept : {"navigator", "tip_view"}) EXPECT_EQ(find(kept)->children().size(), 1u) << kept;
}

TEST_F(SceneTest, APromptIsShownAsATip) {
    signIn();
    const PromptData prompt{"Sale", "Today only", nullptr, nullptr};
    PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_PROMPT, &prompt);
    // A tip does not stand at once; it needs this half second before its text can be read.
    tick(0.5f);
    EXPECT_EQ(text("overlay/content"), "Today only");
}

TEST_F(SceneTest, APromptClosesWithAnyOfItsButtons) {
    signIn();
    int pressed = 0;
    const auto item = [&](const char* name) {
        auto button = UiCreateFunction::createUIMenuItem(
            "a.png", "b.png", [&] { ++pressed; }, {100, 70}, "Go");
        button->name = name;
        return button;
    };
    const auto show = [](PromptData data) {
        PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_PROMPT, &data);
    };
    // A press runs the button's own action exactly once and also closes the prompt, so the action
    // need not close it.
    show({"News", "Something happened", item("item1"), item("item2")});
    EXPECT_EQ(text("title"), "News");
    tap("item2");
    EXPECT_EQ(pressed, 1);
    EXPECT_FALSE(exists("btn_close"));

    // Empty texts get no label. A second button without a first one is left out too, and only the
    // close button remains, so pressed stays at 1.
    show({"", "", nullptr, item("item2")});
    for (const char* left_out : {"title", "content", "item2"}) EXPECT_FALSE(exists(left_out)) << left_out;
    tap("btn_close");
    EXPECT_FALSE(exists("btn_close"));
    EXPECT_EQ(pressed, 1);
}

TEST_F(SceneTest, TheTutorialIsOfferedToNewPlayersOnce) {
    // guideId 8 is offered the tutorial, 9 is past it, and 0 is already being guided, so no second
    // offer may come. The later cases expect an empty overlay and so rely on signIn() to clear
    // away the first offer.
    struct {
        int guideId;
        bool guiding, shown;
    } const cases[] = {{8, false, true}, {9, false, false}, {0, true, false}};
    for (const auto& [guideId, guiding, shown] : cases) {
        signIn();
        player().guideId = guideId;
        player().isGuilding = guiding;
        pipe(PipeCode::P_SHOW_GUIDE);
        EXPECT_EQ(!find("overlay")->children().empty(), shown) << guideId;
    }
}

}  // namespace
