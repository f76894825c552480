#include "host/driver/Lookup.h"

#include <algorithm>
#include <charconv>
#include <functional>
#include <optional>
#include <sstream>

#include "engine/scene/Director.h"
#include "engine/ui/Lists.h"

namespace host {
namespace {

using engine::Node;
using Condition = std::function<bool(const Node&)>;

std::optional<int> wholeNumber(std::string_view text) {
    int number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (text.empty() || error != std::errc() || end != text.data() + text.size()) return {};
    return number;
}

// Whether a person could see it, apart from what lies over it or is scrolled out.
bool isShown(const Node& node) {
    const auto* pages = dynamic_cast<const engine::PageView*>(node.parent());
    if (!node.visible || (pages && pages->page(pages->currentPage()).get() != &node)) return false;
    return !node.parent() || isShown(*node.parent());
}

// Pages are laid out for this height; a higher screen has room above them.
constexpr float PageHeight = 360;

bool isPage(const Node& node) {
    const auto* widget = dynamic_cast<const engine::Widget*>(&node);
    const auto [width, height] = engine::Director::instance().designSize();
    return widget && widget->covers({0, 0}) &&
           widget->covers({width - 1, std::min(height, PageHeight) - 1}) && widget->acceptsTouches() &&
           isShown(node);
}

// From the front to the back; false once there is a page.
bool reach(const Node& node, std::unordered_set<const Node*>& reached) {
    const auto& children = node.children();
    for (auto child = children.rbegin(); child != children.rend(); ++child)
        if (!reach(**child, reached)) return false;
    reached.insert(&node);
    return !isPage(node);
}

// The wanted match below the node, in tree order; `wanted` counts down from 1.
std::shared_ptr<Node> nth(const Node& node, const Condition& matches, int& wanted) {
    for (const auto& child : node.children()) {
        if (matches(*child) && --wanted == 0) return child;
        if (auto found = nth(*child, matches, wanted)) return found;
    }
    return nullptr;
}

std::shared_ptr<Node> numbered(const Node& below, const std::string& name, int number) {
    return nth(
        below, [&](const Node& node) { return node.name == name; }, number);
}

// The first of that name that is shown, or else the first.
std::shared_ptr<Node> named(const Node& below, const std::string& name) {
    int wanted = 1;
    auto shown = nth(
        below, [&](const Node& node) { return node.name == name && isShown(node); }, wanted);
    return shown ? shown : numbered(below, name, 1);
}

std::shared_ptr<Node> item(const Node& node, int index) {
    if (const auto* list = dynamic_cast<const engine::ListView*>(&node)) return list->item(index);
    if (const auto* pages = dynamic_cast<const engine::PageView*>(&node)) return pages->page(index);
    const auto& children = node.children();
    return index >= 0 && index < static_cast<int>(children.size()) ? children[index] : nullptr;
}

std::shared_ptr<Node> step(const Node& node, const std::string& name) {
    if (name.starts_with('[') && name.ends_with(']')) {
        const auto index = wholeNumber(std::string_view(name).substr(1, name.size() - 2));
        return index ? item(node, *index) : nullptr;
    }
    if (name.starts_with('@')) {
        const auto tag = wholeNumber(std::string_view(name).substr(1));
        return tag ? node.findByTag(*tag) : nullptr;
    }
    if (name.empty()) return nullptr;
    if (const auto colon = name.rfind(':'); colon != std::string::npos) {
        if (const auto number = wholeNumber(std::string_view(name).substr(colon + 1)); number && *number > 0)
            return numbered(node, name.substr(0, colon), *number);
    }
    return named(node, name);
}

// How the node is named among all below the root: "name", or "name:2".
std::string nameBelow(const Node& root, const Node& node) {
    if (node.name.empty()) return {};
    if (named(root, node.name).get() == &node) return node.name;
    int number = 1;
    while (numbered(root, node.name, number).get() != &node) number++;
    return node.name + ":" + std::to_string(number);
}

int indexIn(const Node& parent, const Node& node) {
    for (int index = 0;; index++) {
        const auto child = item(parent, index);
        if (!child || child.get() == &node) return child ? index : -1;
    }
}

}  // namespace

Found find(const std::shared_ptr<Node>& root, const std::string& path) {
    if (!root) return {nullptr, "There is nothing on the screen"};
    auto node = root;
    std::istringstream names(path);
    std::string name, before;
    while (std::getline(names, name, '/')) {
        node = step(*node, name);
        if (!node)
            return {nullptr,
                    "There is no \"" + name + "\"" + (before.empty() ? "" : " in \"" + before + "\"")};
        before += (before.empty() ? "" : "/") + name;
    }
    return {node, {}};
}

std::unordered_set<const Node*> withinReach(const Node& scene) {
    std::unordered_set<const Node*> reached;
    reach(scene, reached);
    return reached;
}

std::string pathTo(const Node& root, const Node& node) {
    const Node* list = node.parent();
    while (list && list != &root && !dynamic_cast<const engine::ListView*>(list)) list = list->parent();
    const bool inList = list && list != &root;
    if (!inList) {
        if (const auto name = nameBelow(root, node); !name.empty()) return name;
    }
    if (!node.parent() || &node == &root) return {};

    // In a list many rows have the same names, and a nameless node only has its place.
    const Node* row = &node;
    while (inList && row->parent() != list) row = row->parent();
    const Node& parent = inList ? *list : *node.parent();
    const std::string place = "[" + std::to_string(indexIn(parent, inList ? *row : node)) + "]";
    const std::string toParent = &parent == &root ? std::string() : pathTo(root, parent) + "/";
    if (!inList || row == &node) return toParent + place;
    return toParent + place + "/" + pathTo(*row, node);
}

}  // namespace host
