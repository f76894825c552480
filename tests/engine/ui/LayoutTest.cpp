#include "Stage.h"

using namespace engine;

namespace {

class LayoutTest : public Stage {
  protected:
    static std::string logged() {
        std::string all;
        for (const auto& line : takeLog()) all += line + "\n";
        return all;
    }
};

TEST_F(LayoutTest, ReadsWhatAFileSays) {
    show(R"({"panel": "root", "animations": ["Animation0"], "children": [
        {"label": " title", "text": "Level %d", "font": 30, "color": [1, 2, 3], "tag": 5},  // a comment
        {"button": "ok", "text": "OK", "at": [320, 40], "size": [120, 50], "z": -1, "visible": false},
        {"image": "icon", "image_name": "a.png", "touch": true, "scale": 0.5},
    ]})");
    EXPECT_EQ(logged(), "");
    const auto title = find<Label>(" title");
    title->fill(7);
    EXPECT_EQ(title->text(), "Level 7");
    EXPECT_EQ(title->format(), "Level %d");
    EXPECT_EQ(title->size().width, 7 * 15);
    EXPECT_EQ(title->color, (Color{1, 2, 3}));
    EXPECT_EQ(screen->findByTag(5), title);
    const auto ok = find<Button>("ok");
    EXPECT_EQ(ok->title, "OK");
    EXPECT_EQ(ok->worldBounds().origin, (Point{260, 15}));
    EXPECT_FALSE(ok->visible);
    EXPECT_EQ(find("root")->children().front(), ok);  // by z-order
    EXPECT_TRUE(find<ImageView>("icon")->touchable());
}

TEST_F(LayoutTest, DamagedFilesGiveNull) {
    const std::pair<const char*, const char*> cases[] = {
        {"", "line 1"},
        {"{\"panel\": \"root\",\n oops", "line 2"},
        {"[1, 2]", "no known kind"},
        {"{\"gadget\": \"root\"}", "no known kind"},
        {"{\"panel\": 3}", "no known kind"},
    };
    for (const auto& [text, message] : cases) {
        EXPECT_EQ(show(text), nullptr) << text;
        const auto log = logged();
        EXPECT_NE(log.find("Test.json"), std::string::npos) << log;
        EXPECT_NE(log.find(message), std::string::npos) << log;
    }
    EXPECT_EQ(loadLayout("Missing.json"), nullptr);
    EXPECT_NE(logged().find("Missing.json"), std::string::npos);
}

TEST_F(LayoutTest, OddPartsAreLeftOutAndNamed) {
    show(R"({"panel": "root", "children": [7, {"txt": "x"}, {"button": "a", "at": [1], "size": [-5, 5], "tag":
        1e300, "text": null, "percent": 3, "children": {}}, {"label": "b", "colour": [0, 0, 0]}]})");
    const auto root = find("root");
    ASSERT_EQ(root->children().size(), 2u);
    EXPECT_EQ(find("a")->size(), (Size{140, 50}));
    const auto log = logged();
    for (const auto* problem :
         {"\"a\": \"at\"", "\"a\": \"size\"", "\"a\": \"tag\"", "\"a\": \"text\"", "\"a\": \"percent\"",
          "\"a\": \"children\"", "\"b\": \"colour\"", "\"root\": a widget"})
        EXPECT_NE(log.find(problem), std::string::npos) << problem << " in\n" << log;
}

TEST_F(LayoutTest, DeepNestingIsBounded) {
    std::string text;
    for (int i = 0; i < 20000; ++i) text += R"({"panel":"p","children":[)";
    for (int i = 0; i < 20000; ++i) text += "]}";
    EXPECT_NE(show(text), nullptr);
    EXPECT_NE(logged().find("too deep"), std::string::npos);
}

TEST_F(LayoutTest, AbsurdSizesDontKeepTheSearchForRoomGoing) {
    EXPECT_NE(show(R"({"panel": "root", "size": [400, 200], "children": [
        {"panel": "wall", "at": [0, -90000], "size": [100000, 100000], "scale": 100000}, {"button": "loose"}]})"),
              nullptr);
}

TEST_F(LayoutTest, EveryWidgetCanBeTouchedWithoutAnyPlace) {
    // Panels with and without a size, with placed and loose children, lists, pages.
    std::string buttons;
    for (int i = 0; i < 30; ++i) buttons += R"({"button": "b)" + std::to_string(i) + "\"},";
    const std::string text = R"({"panel": "root", "touch": true, "children": [
        {"panel": "inner", "touch": true, "children": [)" +
                             buttons + R"(]},
        {"panel": "mixed", "touch": true, "children": [{"button": "placed", "at": [90, 200]}, {"button": "loose"}]},
        {"panel": "sized", "touch": true, "size": [400, 200], "children": [
            {"button": "top", "at": [100, 155]}, {"button": "s1"}, {"button": "s2"}, {"button": "s3"}]},
        {"panel": "empty", "touch": true},
        {"label": "text", "touch": true, "text": "Hi"},
        {"image": "picture", "touch": true, "children": [{"image": "badge", "touch": true}]},
        {"list": "list", "children": [{"panel": "row", "touch": true, "children": [{"button": "in_row"}]}]},
        {"scroll": "area", "children": [{"field": "word"}, {"slider": "amount"}]},
        {"pages": "pages", "children": [{"panel": "page", "touch": true, "children": [{"checkbox": "check"}]}]}
    ]})";
    show(text);
    EXPECT_EQ(logged(), "");
    int count = 0;
    const std::function<void(const Node&)> tapAll = [&](const Node& node) {
        for (const auto& child : node.children()) {
            ++count;
            EXPECT_EQ(tap(child->name), child) << child->name;
            tapAll(*child);
        }
    };
    tapAll(*screen);
    EXPECT_EQ(count, 53);
}

TEST_F(LayoutTest, CopiesAreWholeAndIndependent) {
    show(R"({"panel": "root", "children": [{"panel": "row", "tag": 4, "at": [5, 6], "children": [
        {"label": "name", "text": "%s", "z": 2}, {"image": "icon", "image_name": "a.png"}, {"list": "list",
        "children": [{"checkbox": "on", "selected": true}]}]}]})");
    const auto row = find("row");
    row->onTouch([](Widget&, TouchEvent) {});
    const auto copy = row->clone();
    find<Label>("name")->setText("Ann");
    EXPECT_EQ(copy->tag, 4);
    EXPECT_EQ(copy->position(), (Point{5, 6}));
    EXPECT_EQ(copy->size(), row->size());
    EXPECT_EQ(copy->parent(), nullptr);
    EXPECT_FALSE(copy->touchable());
    EXPECT_EQ(copy->find<Label>("name")->text(), "%s");
    EXPECT_EQ(copy->find<Label>("name")->position(), find("name")->position());
    EXPECT_EQ(copy->find<ImageView>("icon")->image(), "a.png");
    EXPECT_TRUE(std::dynamic_pointer_cast<CheckBox>(copy->find<ListView>("list")->item(0))->selected);
}

TEST_F(LayoutTest, AListKeepsItsRowsInOrder) {
    show(
        R"({"panel": "root", "children": [{"list": "list"}, {"panel": "model", "children": [{"label": "l"}]}]})");
    const auto list = find<ListView>("list");
    EXPECT_EQ(list->pushBackDefaultItem(), nullptr);
    list->setItemModel(find("model"));
    EXPECT_EQ(screen->findOptional("model"), nullptr);
    for (int i = 0; i < 3; ++i) list->pushBackDefaultItem()->tag = i;
    EXPECT_GT(list->item(0)->worldBounds().origin.y, list->item(1)->worldBounds().origin.y);
    list->removeItem(1);
    EXPECT_EQ(list->item(1)->tag, 2);
    EXPECT_EQ(list->indexOf(*list->item(1)), 1);
    EXPECT_EQ(list->item(2), nullptr);
    EXPECT_EQ(list->item(-1), nullptr);
    list->item(0)->removeFromParent();
    EXPECT_EQ(list->itemCount(), 1);
    list->removeAllItems();
    EXPECT_EQ(list->itemCount(), 0);
    list->setItemModel(nullptr);
    EXPECT_NE(list->pushBackDefaultItem(), nullptr);
}

TEST_F(LayoutTest, SheetsCountTheirUsers) {
    write("ui/main.frames", "a.png 30 40\nbroken.png\n\nb.png -1 5\n");
    auto& frames = SpriteFrames::instance();
    frames.add("ui/main.plist");
    frames.add("ui/main.plist");
    frames.add("ui/missing.plist");
    EXPECT_EQ(ImageView("a.png").size(), (Size{30, 40}));
    EXPECT_FALSE(frames.has("b.png"));
    EXPECT_EQ(frames.sizeOf("broken.png"), (Size{100, 100}));
    frames.remove("ui/main.plist");
    EXPECT_TRUE(frames.has("a.png"));
    frames.remove("ui/main.plist");
    frames.remove("ui/main.plist");
    EXPECT_FALSE(frames.has("a.png"));
}

}  // namespace
