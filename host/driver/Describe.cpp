/*
 * Describes a scene's tree of nodes without changing it, in two ways. The full description lists
 * nodes with their properties, hidden ones included, as JSON or as indented text, both from the
 * same set of values. The screen description keeps to what a player can reach or read, and names
 * things by paths that the commands accept. For that it combines the set of nodes within reach,
 * the scrolled area around them and the place the tutorial points at.
 */
#include "host/driver/Describe.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <sstream>

#include "engine/scene/Layer.h"
#include "engine/scene/Sprite.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Widgets.h"
#include "host/driver/Lookup.h"
#include "shell/tutorial/BaseGuild.h"

namespace host {
namespace {

using engine::Node;
using engine::Widget;

template <class T>
const T* as(const Node& node) {
    return dynamic_cast<const T*>(&node);
}

// The first matching type decides; a node of another type gives an empty text, which leaves the
// image out of the description.
std::string shownImage(const Node& node) {
    if (const auto* image = as<engine::ImageView>(node)) return image->image();
    if (const auto* button = as<engine::Button>(node)) return button->normalImage;
    if (const auto* bar = as<engine::LoadingBar>(node)) return bar->image;
    if (const auto* sprite = as<engine::Sprite>(node)) return sprite->frame();
    return {};
}

double rounded(float number) {
    // Keeps two decimals: 3.14159 becomes 314.159, then 314, then 3.14. Infinity and NaN have no
    // form in JSON and become 0.
    return std::isfinite(number) ? std::round(number * 100) / 100 : 0;
}

Json::Value pair(float first, float second) {
    Json::Value values(Json::arrayValue);
    values.append(rounded(first));
    values.append(rounded(second));
    return values;
}

// Everything but the children.
Json::Value ownValues(const Node& node) {
    Json::Value values;
    values["kind"] = node.kind();
    values["name"] = node.name;
    values["tag"] = node.tag;
    values["z"] = node.zOrder();
    values["visible"] = node.visible;
    values["position"] = pair(node.position().x, node.position().y);
    values["size"] = pair(node.size().width, node.size().height);
    // These keys exist only for widgets. Readers of the values have to ask isMember first, as
    // printTree does, since a missing key is not the same as false.
    if (const auto* widget = as<Widget>(node)) {
        values["enabled"] = widget->enabled;
        values["bright"] = widget->bright;
        values["touchable"] = widget->touchable();
    }
    if (const auto text = shownText(node); !text.empty()) values["text"] = text;
    if (const auto image = shownImage(node); !image.empty()) values["image"] = image;
    if (const auto* bar = as<engine::LoadingBar>(node)) values["percent"] = bar->percent;
    if (const auto* slider = as<engine::Slider>(node)) values["percent"] = slider->percent();
    if (const auto* box = as<engine::CheckBox>(node)) values["selected"] = box->selected;
    if (const auto* figure = as<engine::Armature>(node)) values["movement"] = figure->movement();
    return values;
}

// What a widget without words tells a person who sees it.
std::string shownState(const Node& node) {
    // Reached only for visible nodes without a text of their own. An empty result means that there
    // is nothing to tell.
    if (const auto* box = as<engine::CheckBox>(node)) return box->selected ? "(on)" : "(off)";
    if (const auto* image = as<engine::ImageView>(node)) {  // some switches are mere pictures
        if (image->image() == "check_s_icon.png") return "(on)";
        if (image->image() == "check_n_icon.png") return "(off)";
    }
    if (const auto* slider = as<engine::Slider>(node)) return "(" + std::to_string(slider->percent()) + " %)";
    const auto* figure = as<engine::Armature>(node);
    // A movement that has only a number, such as a passer-by's, says nothing.
    const bool isTelling =
        figure && std::ranges::any_of(figure->movement(), [](unsigned char c) { return std::isalpha(c); });
    return isTelling ? "(moves: " + figure->movement() + ")" : "";
}

// As the commands take it.
std::string quoted(const std::string& path) {
    // Paths are printed so that they can be copied into a command, where an unquoted blank would
    // split them into two arguments.
    return path.find(' ') == std::string::npos ? path : '"' + path + '"';
}

std::string numbers(const Json::Value& pair, const char* between) {
    std::ostringstream text;
    // The stream drops zeros at the end, so 12.50 is printed as 12.5 and 40.00 as 40.
    text << pair[0].asDouble() << between << pair[1].asDouble();
    return text.str();
}

// A text's further lines shall not look like widgets of their own.
std::string indented(std::string text) {
    // Line breaks at the end go first; a text of nothing else becomes empty, as npos + 1 is 0.
    // Then "a\nb\n" gives "a" and, on the next line, "b" after six blanks.
    text.erase(text.find_last_not_of('\n') + 1);
    for (auto at = text.find('\n'); at != std::string::npos; at = text.find('\n', at + 1))
        text.insert(at + 1, "      ");
    return text;
}

// Writes a line for the node, with two blanks for each level, and then its children below it.
// Usual values are left out to keep lines short: the tag -1, the z order 0, and being visible,
// enabled and bright.
void printTree(const Node& node, int depth, std::ostream& out) {
    const Json::Value values = ownValues(node);
    out << std::string(2 * depth, ' ') << values["kind"].asString();
    if (!node.name.empty()) out << " " << node.name;
    if (values.isMember("text")) out << " \"" << indented(values["text"].asString()) << "\"";
    if (node.tag != -1) out << " @" << node.tag;
    if (node.zOrder() != 0) out << " z=" << node.zOrder();
    // asString also converts numbers and booleans, so these keys can share one loop in spite of
    // their different types.
    for (const char* key : {"image", "percent", "selected", "movement"})
        if (values.isMember(key)) out << " " << key << "=" << values[key].asString();
    out << " at " << numbers(values["position"], ",") << " size " << numbers(values["size"], "x");
    if (!node.visible) out << " hidden";
    if (values.isMember("enabled") && !values["enabled"].asBool()) out << " disabled";
    if (values.isMember("bright") && !values["bright"].asBool()) out << " dim";
    if (values.isMember("touchable") && values["touchable"].asBool()) out << " touchable";
    out << "\n";
    for (const auto& child : node.children()) printTree(*child, depth + 1, out);
}

using Reached = std::unordered_set<const Node*>;

// `area` is the scrolled one that the node is in; what lies outside of it can't be reached.
void printShown(const Node& scene, const Node& node, const Reached& reached, const engine::ScrollView* area,
                std::ostream& out) {
    const auto* widget = as<Widget>(node);
    const bool takesTouches = widget && widget->acceptsTouches();
    // Both tests are needed: the set says whether the node is within reach at all, the area
    // whether it is scrolled into view.
    const bool reachable = reached.contains(&node) && (!area || area->holds(node));
    // An invisible button may lie below an animation that shows it.
    std::string text = node.visible ? shownText(node) : "";
    if (text.empty() && node.visible) text = shownState(node);
    // A control is listed even without words, anything else only if it says something. Brackets
    // mark what can be tapped: "[btn_ok]" is a control, a bare path only a text.
    if (reachable && (takesTouches || !text.empty())) {
        const std::string path = quoted(pathTo(scene, node));
        out << "  " << (takesTouches ? "[" + path + "]" : path);
        if (!text.empty()) out << "  " << indented(text);
        out << "\n";
    }
    // Comes after the line is printed, so that an invisible node within reach is still listed, but
    // nothing below it.
    if (!node.visible) return;
    // Set after the node's own test: a scroll view is measured against the area around it, and its
    // children against the view itself. With nested views only the innermost is tested.
    if (const auto* inner = as<engine::ScrollView>(node)) area = inner;
    for (const auto& child : node.children()) printShown(scene, *child, reached, area, out);
}

void printPictures(const Node& scene, const Node& node, std::ostream& out) {
    if (!node.visible) return;
    // Only sprites with a name are listed.
    if (as<engine::Sprite>(node) && !node.name.empty())
        out << "  [" << quoted(pathTo(scene, node)) << "]  (picture)\n";
    for (const auto& child : node.children()) printPictures(scene, *child, out);
}

// Each layer has its own controls; the last one is uppermost.
std::shared_ptr<Widget> controlAt(const Node& node, engine::Point place) {
    if (!node.visible) return nullptr;
    const auto& children = node.children();
    // Goes from the last child to the first, so the uppermost layer that has a control at the
    // place wins. A layer's own controls are asked only after the layers inside it gave none.
    for (auto child = children.rbegin(); child != children.rend(); ++child)
        if (auto control = controlAt(**child, place)) return control;
    return as<engine::Layer>(node) ? engine::hitBelow(node, place) : nullptr;
}

// The tutorial's hand has no words.
void printHand(const Node& scene, std::ostream& out) {
    // Each step depends on the one before: no guide, no place or no control there means that no
    // line is written.
    const auto* guide = findGuide(scene);
    const auto place = guide ? guide->pointedPlace() : std::nullopt;
    const auto control = place ? controlAt(scene, *place) : nullptr;
    if (control) out << "The hand points at " << quoted(pathTo(scene, *control)) << "\n";
}

}  // namespace

// Searches depth first, the node itself before its children, and returns the first guide or null.
// Hidden nodes are searched as well. The pointer belongs to the tree and is of use only while the
// guide stays in it.
const BaseGuild* findGuide(const Node& below) {
    if (const auto* guide = dynamic_cast<const BaseGuild*>(&below)) return guide;
    for (const auto& child : below.children())
        if (const auto* guide = findGuide(*child)) return guide;
    return nullptr;
}

std::string shownText(const Node& node) {
    if (const auto* label = as<engine::Label>(node)) return label->text();
    if (const auto* button = as<engine::Button>(node)) return button->title;
    // A password is shown as one asterisk for each byte of its text, so its length can be seen but
    // not its content.
    if (const auto* field = as<engine::TextField>(node))
        return field->password ? std::string(field->text().size(), '*') : field->text();
    return {};
}

Json::Value describe(const Node& node) {
    Json::Value values = ownValues(node);
    // The array is there even for a node without children, so that a program can loop over it
    // without a test.
    values["children"] = Json::Value(Json::arrayValue);
    for (const auto& child : node.children()) values["children"].append(describe(*child));
    return values;
}

std::string describeAsText(const Node& node) {
    std::ostringstream out;
    printTree(node, 0, out);
    return out.str();
}

std::string describeScreen(const Node& scene) {
    std::ostringstream out;
    // The set of reachable nodes is worked out once for the whole scene and then handed down. No
    // scrolled area applies at the top, hence the null.
    printShown(scene, scene, withinReach(scene), nullptr, out);
    // Such as a splash, which can be touched anywhere.
    if (out.str().empty()) printPictures(scene, scene, out);
    // Added after the test for emptiness, so the hand's line can't keep the pictures from being
    // listed. If nothing at all was written, the empty text tells the caller that there is no
    // screen to show yet.
    printHand(scene, out);
    return out.str();
}

}  // namespace host
