#include <gtest/gtest.h>

#include <algorithm>
#include <cctype>
#include <filesystem>
#include <fstream>
#include <functional>
#include <iterator>
#include <map>
#include <regex>
#include <set>
#include <string>

#include "engine/base/Log.h"
#include "engine/services/Files.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Widgets.h"
#include "host/driver/Paths.h"

// The game's code against the game's data: what the code names must be there.

namespace {

namespace fs = std::filesystem;

void forEachSource(const std::function<void(const std::string& file, const std::string& text)>& visit) {
    for (const auto& entry :
         fs::recursive_directory_iterator(std::string(host::paths::Source) + "/Classes")) {
        if (entry.path().extension() != ".cpp") continue;  // headers show examples
        std::ifstream file(entry.path());
        visit(entry.path().filename(), {std::istreambuf_iterator<char>(file), {}});
    }
}

// Every text that the first group of the expression finds in the sources, with the name of a file that has
// it.
std::map<std::string, std::string> mentions(const std::regex& expression) {
    std::map<std::string, std::string> found;
    forEachSource([&](const std::string& file, const std::string& text) {
        for (std::sregex_iterator match(text.begin(), text.end(), expression), end; match != end; ++match)
            found.emplace((*match)[1], file);
    });
    return found;
}

void forEachWidget(const std::function<void(const std::string& layout, const engine::Node&)>& visit) {
    for (const auto& file : fs::directory_iterator(std::string(host::paths::Resources) + "/ui")) {
        if (file.path().extension() != ".json") continue;
        const std::function<void(const engine::Node&)> descend = [&](const engine::Node& node) {
            visit(file.path().filename(), node);
            for (const auto& child : node.children()) descend(*child);
        };
        if (const auto root = engine::loadLayout(file.path().filename())) descend(*root);
    }
}

class ResourceTest : public testing::Test {
  protected:
    void SetUp() override { engine::Files::instance().setSearchPaths({host::paths::Resources}); }
};

TEST_F(ResourceTest, EveryLayoutThatTheCodeNamesIsThereAndWhole) {
    const auto layouts = mentions(std::regex(R"re("(\w+\.json)")re"));
    ASSERT_GT(layouts.size(), 50u);
    for (const auto& [layout, source] : layouts) {
        engine::takeLog();
        EXPECT_TRUE(engine::loadLayout(layout)) << layout << ", named in " << source;
        for (const auto& complaint : engine::takeLog()) ADD_FAILURE() << complaint;
    }
}

TEST_F(ResourceTest, EveryWidgetThatTheCodeLooksUpIsInALayout) {
    std::set<std::string> widgets;
    forEachWidget([&](const std::string&, const engine::Node& node) { widgets.insert(node.name); });

    const std::regex lookUp(
        R"re((?:find<[\w:]+>|onTap|bindHome|setText|fillText)\((?:[\w.*&>-]+(?:\(\))?, )?"(\w+)")re");
    const auto names = mentions(lookUp);
    ASSERT_GT(names.size(), 100u);
    for (const auto& [name, source] : names) {
        // "panel_" and "reward" may be the beginning of numbered names.
        const auto numbered = [&name = name](const std::string& widget) {
            return widget.starts_with(name) && (name.back() == '_' || std::isdigit(widget[name.size()]));
        };
        const bool there = widgets.contains(name) || std::ranges::any_of(widgets, numbered);
        EXPECT_TRUE(there) << name << ", looked up in " << source;
    }
}

TEST_F(ResourceTest, NoTextRunsOffTheScreen) {
    forEachWidget([](const std::string& layout, const engine::Node& node) {
        const auto* label = dynamic_cast<const engine::Label*>(&node);
        if (!label || label->text().empty()) return;
        if (label->text().starts_with("Point")) return;  // the ways through the city
        constexpr float ScreenWidth = 640;
        const engine::Rect place = label->worldBounds();
        EXPECT_LE(place.origin.x + place.size.width, ScreenWidth) << layout << ": " << label->text();
    });
}

}  // namespace
