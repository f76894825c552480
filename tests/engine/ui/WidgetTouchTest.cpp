#include "Stage.h"

using namespace engine;

namespace {

class WidgetTouchTest : public Stage {};

constexpr const char* Dialog = R"({"panel": "root", "children": [
    {"panel": "box", "children": [{"button": "ok"}, {"label": "title", "text": "Hello"}]}]})";

TEST_F(WidgetTouchTest, TheTopmostTouchableWidgetTakesIt) {
    show(Dialog);
    listen("ok");
    EXPECT_EQ(tap("title"), nullptr);  // nothing there takes touches: the layers below get it
    listen("root");
    EXPECT_EQ(tap("ok"), find("ok"));
    EXPECT_EQ(tap("title"), find("root"));
    EXPECT_EQ(tap("box"), find("root"));
    EXPECT_EQ(events,
              (Events{"ok began", "ok ended", "root began", "root ended", "root began", "root ended"}));
}

TEST_F(WidgetTouchTest, EnabledAndTouchableDecideNotVisibility) {
    show(Dialog);
    const auto ok = find("ok"), box = find("box");
    ok->visible = box->visible = false;
    EXPECT_EQ(tap("ok"), ok);
    box->enabled = false;
    EXPECT_FALSE(ok->acceptsTouches());
    EXPECT_EQ(tap("ok"), nullptr);
    box->enabled = true;
    ok->setTouchable(false);
    EXPECT_EQ(tap("ok"), nullptr);
}

TEST_F(WidgetTouchTest, ReleasedElsewhereItIsCancelled) {
    show(Dialog);
    listen("ok");
    drag(find("ok")->touchPoint(), {500, 500});
    EXPECT_EQ(events, (Events{"ok began", "ok moved", "ok cancelled"}));
}

TEST_F(WidgetTouchTest, AHandlerMayRemoveTheWholeScreen) {
    show(R"({"list": "list", "children": [{"panel": "row", "children": [{"button": "ok"}]}]})");
    std::weak_ptr<UILayer> layer = screen;
    bool selected = false;
    find<ListView>("list")->onSelect([&](ListView&) { selected = true; });
    find("ok")->onTouch([&](Widget& sender, TouchEvent event) {
        if (event != TouchEvent::Ended) return;
        sender.onTouch(nullptr);
        screen->removeAllChildren();
        std::exchange(screen, nullptr)->removeFromParent();
        EXPECT_EQ(sender.name, "ok");
        EXPECT_EQ(sender.parent()->parent()->name, "list");
        EXPECT_FALSE(layer.expired());
    });
    tap("ok");
    EXPECT_TRUE(layer.expired());
    EXPECT_FALSE(selected);  // what it would act on is gone
}

TEST_F(WidgetTouchTest, ARowIsSelectedBesidesItsOwnHandlers) {
    show(R"({"list": "list", "children": [{"panel": "a"}, {"panel": "b", "children": [{"button": "ok"}]}]})");
    const auto list = find<ListView>("list");
    list->onSelect(
        [&](ListView& sender) { events.push_back("row " + std::to_string(sender.selectedIndex())); });
    listen("ok");
    tap("a");
    tap("ok");
    tap("b");
    EXPECT_EQ(events, (Events{"row 0", "ok began", "ok ended", "row 1", "row 1"}));
    events.clear();
    list->setTouchable(false);
    tap("a");
    tap("ok");
    EXPECT_EQ(events, (Events{"ok began", "ok ended"}));
}

TEST_F(WidgetTouchTest, ADragTakesTheTouchFromTheRowAndScrolls) {
    show(R"({"list": "list", "size": [300, 100], "children": [{"button": "row"}]})");
    const auto list = find<ListView>("list");
    list->setItemModel(list->item(0));
    for (int i = 0; i < 10; ++i) list->pushBackDefaultItem()->name = "row" + std::to_string(i);
    for (const auto* name : {"row0", "row9"}) listen(name);
    list->onSelect([&](ListView&) { events.push_back("selected"); });

    drag(find("row0")->touchPoint(), {0, 5});
    EXPECT_EQ(events, (Events{"row0 began", "row0 moved", "row0 ended", "selected"}));
    events.clear();
    drag(find("row0")->touchPoint(), {0, 40});
    EXPECT_EQ(events, (Events{"row0 began", "row0 cancelled"}));
    EXPECT_FLOAT_EQ(list->scrolled().y, 10);  // 40 of the 400 that don't show

    events.clear();
    tap("row9");
    EXPECT_EQ(events, Events{});  // cut off
    reveal(*find("row9"));
    tap("row9");
    EXPECT_EQ(events, (Events{"row9 began", "row9 ended", "selected"}));
    EXPECT_EQ(list->selectedIndex(), 9);
}

TEST_F(WidgetTouchTest, ASwipeTurnsThePage) {
    show(
        R"({"pages": "pages", "children": [{"list": "one", "children": [{"button": "a"}]}, {"button": "b"}]})");
    const auto pages = find<PageView>("pages");
    pages->onPageTurned([&](PageView& sender) { events.push_back(std::to_string(sender.currentPage())); });
    listen("a");
    const Point start = find("a")->touchPoint();
    drag(start, {30, 0});  // no page before the first
    drag(start, {-30, 5});
    EXPECT_EQ(events, (Events{"a began", "a cancelled", "a began", "a cancelled", "1"}));
    EXPECT_NE(tap("a"), find("a"));  // not shown any more
    EXPECT_EQ(tap("b"), find("b"));
    reveal(*find("a"));
    EXPECT_EQ(tap("a"), find("a"));
}

TEST_F(WidgetTouchTest, OnlyAPersonsChangesAreEvents) {
    show(R"({"scroll": "area", "children": [{"slider": "price", "percent": 20}, {"checkbox": "agree"},
             {"field": "name", "max_length": 3}]})");
    const auto slider = find<Slider>("price");
    slider->onPercentChanged([&](Slider& sender) { events.push_back(std::to_string(sender.percent())); });
    slider->setPercent(120);
    const Rect bounds = slider->worldBounds();
    drag({bounds.origin.x + 100, bounds.origin.y + 5}, {50, 0});  // the slider's, not the area's
    EXPECT_EQ(events, (Events{"50", "75"}));

    tap("agree");
    EXPECT_TRUE(find<CheckBox>("agree")->selected);

    const auto field = find<TextField>("name");
    events.clear();
    field->onEdit([&](TextField& sender, TextField::Event event) {
        events.push_back(std::to_string(static_cast<int>(event)) + sender.text());
        if (event == TextField::Event::Began) screen->removeAllChildren();
    });
    field->setText("old");
    field->type("\u00e4\u00f6\u00fcx");
    EXPECT_EQ(events, (Events{"0old", "1\u00e4\u00f6\u00fc", "2\u00e4\u00f6\u00fc", "3\u00e4\u00f6\u00fc"}));
}

}  // namespace
