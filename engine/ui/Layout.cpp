#include "engine/ui/Layout.h"

#include <rapidjson/document.h>
#include <rapidjson/error/en.h>

#include <algorithm>
#include <cmath>
#include <map>

#include "engine/base/Log.h"
#include "engine/services/Files.h"
#include "engine/services/Recorder.h"
#include "engine/ui/Arrange.h"
#include "engine/ui/Lists.h"
#include "engine/ui/Widgets.h"

namespace engine {
namespace {

using Value = rapidjson::Value;

constexpr int Deepest = 50;
constexpr double Largest = 100000;

// --- values; each returns false when the file's value is of another type ---

bool read(const Value& value, bool& result) {
    if (value.IsBool()) result = value.GetBool();
    return value.IsBool();
}

bool read(const Value& value, int& result) {
    if (value.IsInt()) result = value.GetInt();
    return value.IsInt();
}

bool read(const Value& value, float& result) {
    if (!value.IsNumber() || std::abs(value.GetDouble()) > Largest) return false;
    result = static_cast<float>(value.GetDouble());
    return true;
}

bool read(const Value& value, std::string& result) {
    if (value.IsString()) result.assign(value.GetString(), value.GetStringLength());
    return value.IsString();
}

bool read(const Value& value, Point& result) {
    return value.IsArray() && value.Size() == 2 && read(value[0], result.x) && read(value[1], result.y);
}

bool read(const Value& value, Size& result) {
    Point pair;
    if (!read(value, pair) || pair.x < 0 || pair.y < 0) return false;
    result = {pair.x, pair.y};
    return true;
}

bool read(const Value& value, Color& result) {
    int parts[3];
    if (!value.IsArray() || value.Size() != 3) return false;
    for (int i = 0; i < 3; ++i) {
        if (!read(value[i], parts[i]) || parts[i] < 0 || parts[i] > 255) return false;
    }
    result = {static_cast<std::uint8_t>(parts[0]), static_cast<std::uint8_t>(parts[1]),
              static_cast<std::uint8_t>(parts[2])};
    return true;
}

template <class T>
bool has(const Value& object, const char* key) {
    const auto member = object.FindMember(key);
    T ignored;
    return member != object.MemberEnd() && read(member->value, ignored);
}

// --- properties; a setter returns false when the widget has no such property or the value is wrong ---

using Setter = std::function<bool(Widget&, const Value&)>;

template <class W, class T>
Setter field(T W::*member) {
    return [member](Widget& widget, const Value& value) {
        auto* owner = dynamic_cast<W*>(&widget);
        return owner && read(value, owner->*member);
    };
}

template <class W, class T>
Setter method(void (W::*set)(T)) {
    return [set](Widget& widget, const Value& value) {
        auto* owner = dynamic_cast<W*>(&widget);
        std::decay_t<T> argument{};
        if (!owner || !read(value, argument)) return false;
        (owner->*set)(std::move(argument));
        return true;
    };
}

// The first that the widget has.
template <class... Setters>
Setter either(Setters... setters) {
    return [=](Widget& widget, const Value& value) { return (setters(widget, value) || ...); };
}

bool setLabelWidth(Widget& widget, const Value& value) {
    auto* label = dynamic_cast<Label*>(&widget);
    Size size;
    if (!label || !read(value, size)) return false;
    label->setFixedWidth(size.width);
    return true;
}

bool areNames(Widget&, const Value& value) {
    return value.IsArray() &&
           std::all_of(value.Begin(), value.End(), [](const Value& name) { return name.IsString(); });
}

bool isChildList(Widget&, const Value& value) {
    return value.IsArray();
}

const std::map<std::string, Setter, std::less<>>& properties() {
    static const std::map<std::string, Setter, std::less<>> table{
        {"tag", field(&Node::tag)},
        {"z", method(&Node::setZOrder)},
        {"opacity", field(&Node::opacity)},
        {"percent", either(method(&Slider::setPercent), field(&LoadingBar::percent))},
        {"max_length", field(&TextField::maxLength)},
        {"scale", method(&Node::setScale)},
        {"font", either(field(&Label::fontSize), field(&TextField::fontSize))},
        {"at", method(&Node::setPosition)},
        {"size", either(setLabelWidth, method(&Node::setSize))},
        {"anchor", method(&Node::setAnchor)},
        {"inner", method(&ScrollView::setInnerSize)},
        {"visible", field(&Node::visible)},
        {"enabled", field(&Widget::enabled)},
        {"touch", method(&Widget::setTouchable)},
        {"bright", field(&Widget::bright)},
        {"selected", field(&CheckBox::selected)},
        {"password", field(&TextField::password)},
        {"numeric", field(&TextField::numeric)},
        {"color", field(&Node::color)},
        {"text", either(method(&Label::setFormat), method(&TextField::setText), field(&Button::title))},
        {"placeholder", field(&TextField::placeholder)},
        {"image_name",
         either(method(&ImageView::loadFrame), field(&Button::normalImage), field(&LoadingBar::image),
                field(&Slider::barImage), field(&TextField::background))},
        {"pressed_image", field(&Button::pressedImage)},
        {"disabled_image", field(&Button::disabledImage)},
        {"ball_image", field(&Slider::ballImage)},
        {"animations", areNames},
        {"children", isChildList},
    };
    return table;
}

// --- kinds ---

struct Kind {
    std::shared_ptr<Widget> (*make)();
    Point anchor;
    Size size;  // without one in the file; the smallest when there are children. Zero: the widget's own
};

template <class W>
std::shared_ptr<Widget> make() {
    return std::make_shared<W>();
}

const std::map<std::string, Kind, std::less<>>& kinds() {
    static const std::map<std::string, Kind, std::less<>> table{
        {"panel", {make<Widget>, {0, 0}, {100, 60}}},
        {"label", {make<Label>, {0, 0.5f}, {}}},
        {"image", {make<ImageView>, {0.5f, 0.5f}, {}}},
        {"button", {make<Button>, {0.5f, 0.5f}, {140, 50}}},
        {"checkbox", {make<CheckBox>, {0.5f, 0.5f}, {40, 40}}},
        {"bar", {make<LoadingBar>, {0.5f, 0.5f}, {200, 20}}},
        {"slider", {make<Slider>, {0.5f, 0.5f}, {200, 30}}},
        {"field", {make<TextField>, {0.5f, 0.5f}, {200, 40}}},
        {"scroll", {make<ScrollView>, {0, 0}, {100, 60}}},
        {"list", {make<ListView>, {0, 0}, {600, 300}}},
        {"pages", {make<PageView>, {0, 0}, {600, 300}}},
    };
    return table;
}

class Builder {
  public:
    explicit Builder(std::string file) : file_(std::move(file)) {}

    std::shared_ptr<Widget> build(const Value& value, const std::string& parent, int depth) {
        const auto found = kindOf(value);
        if (!found.kind) {
            report(parent, "a widget in it has no known kind and name and is left out");
            return nullptr;
        }
        if (depth > Deepest) {
            report(found.name, "lies too deep and is left out");
            return nullptr;
        }
        auto widget = found.kind->make();
        widget->name = found.name;
        widget->setAnchor(found.kind->anchor);
        setProperties(*widget, value);
        addChildren(*widget, value, *found.kind, depth);
        return widget;
    }

  private:
    struct NamedKind {
        const Kind* kind = nullptr;
        std::string name;
    };

    static NamedKind kindOf(const Value& value) {
        if (!value.IsObject()) return {};
        for (const auto& member : value.GetObject()) {
            const auto kind = kinds().find(member.name.GetString());
            std::string name;
            if (kind != kinds().end() && read(member.value, name)) return {&kind->second, name};
        }
        return {};
    }

    void setProperties(Widget& widget, const Value& value) {
        for (const auto& member : value.GetObject()) {
            const std::string key = member.name.GetString();
            if (kinds().contains(key)) continue;
            const auto property = properties().find(key);
            if (property == properties().end() || !property->second(widget, member.value)) {
                report(widget.name, "\"" + key + "\" is unknown here or has a wrong value");
            }
        }
        // The font may have come after the text.
        if (auto* label = dynamic_cast<Label*>(&widget)) label->setText(std::string(label->text()));
    }

    void addChildren(Widget& widget, const Value& value, const Kind& kind, int depth) {
        std::vector<std::shared_ptr<Widget>> placed, loose;
        const auto children = value.FindMember("children");
        if (children != value.MemberEnd() && children->value.IsArray()) {
            for (const auto& description : children->value.GetArray()) {
                const auto child = build(description, widget.name, depth + 1);
                if (!child) continue;
                (has<Point>(description, "at") ? placed : loose).push_back(child);
                addChild(widget, child);
            }
        }
        fit(widget, placed, loose, kind, has<Size>(value, "size"));
    }

    static void addChild(Widget& parent, const std::shared_ptr<Widget>& child) {
        if (auto* list = dynamic_cast<ListView*>(&parent)) {
            list->pushBackCustomItem(child);
        } else if (auto* pages = dynamic_cast<PageView*>(&parent)) {
            pages->addPage(child);
        } else {
            parent.addChild(child);
        }
    }

    static void fit(Widget& widget, const std::vector<std::shared_ptr<Widget>>& placed,
                    const std::vector<std::shared_ptr<Widget>>& loose, const Kind& kind, bool hasSize) {
        const bool isEmpty = placed.empty() && loose.empty();
        const Size smallest = hasSize || kind.size == Size{} ? widget.size() : kind.size;
        if (dynamic_cast<ListView*>(&widget) || dynamic_cast<PageView*>(&widget)) {
            if (!hasSize) widget.setSize(sizeForItems(widget, smallest));
        } else if (auto* area = dynamic_cast<ScrollView*>(&widget)) {
            if (!hasSize) area->setSize(smallest);
            const Size inner = arrange(placed, loose, area->innerSize(), false);
            area->setInnerSize(inner);
            if (!hasSize) area->setSize(inner);
        } else if (isEmpty) {
            if (!(smallest == widget.size())) widget.setSize(smallest);
        } else {
            const bool fixed = hasSize || dynamic_cast<Label*>(&widget);
            const Size size = arrange(placed, loose, smallest, fixed);
            if (!fixed) widget.setSize(size);
        }
    }

    // Rows lie below each other, pages in one place.
    static Size sizeForItems(const Widget& widget, Size smallest) {
        Size size;
        const bool isList = dynamic_cast<const ListView*>(&widget);
        for (const auto& child : widget.children()) {
            const Size item = child->size();
            size.width = std::max(size.width, item.width);
            size.height = isList ? size.height + item.height : std::max(size.height, item.height);
        }
        constexpr float Margin = 20;
        return {std::max(smallest.width, size.width + Margin),
                std::max(smallest.height, size.height + Margin)};
    }

    void report(const std::string& widget, const std::string& problem) const {
        log("Layout %s, widget \"%s\": %s", file_.c_str(), widget.c_str(), problem.c_str());
    }

    std::string file_;
};

}  // namespace

std::shared_ptr<Widget> loadLayout(const std::string& file) {
    const Files& files = Files::instance();
    const auto text = files.read(files.exists("ui/" + file) ? "ui/" + file : file);
    if (!text) {
        log("Layout %s doesn't exist", file.c_str());
        return nullptr;
    }
    // Iterative, so that deep nesting can't exhaust the stack.
    constexpr unsigned Forgiving =
        rapidjson::kParseIterativeFlag | rapidjson::kParseCommentsFlag | rapidjson::kParseTrailingCommasFlag;
    rapidjson::Document document;
    document.Parse<Forgiving>(text->data(), text->size());
    if (document.HasParseError()) {
        const auto line = 1 + std::count(text->begin(), text->begin() + document.GetErrorOffset(), '\n');
        log("Layout %s, line %d: %s", file.c_str(), static_cast<int>(line),
            rapidjson::GetParseError_En(document.GetParseError()));
        return nullptr;
    }
    return Builder(file).build(document, "", 0);
}

void playLayoutAnimation(const std::string& file, const std::string& animation) {
    record("animation", "play " + file + " " + animation);
}

void stopLayoutAnimation(const std::string& file, const std::string& animation) {
    record("animation", "stop " + file + " " + animation);
}

}  // namespace engine
