/*
 * Finds the widget that a touch reaches, hands it events and copies widget trees. hit() and
 * hitBelow() call each other down the tree: children are asked before their parent and the last
 * child first, so the one in front wins. A disabled widget closes its whole subtree to this
 * search, while an untouchable one still lets its children be found.
 */
#include "engine/ui/Widget.h"

#include <cmath>

#include "engine/scene/Layer.h"

namespace engine {

// The straight distance counts: 6 across and 8 down make exactly 10, which is not yet a drag.
bool isDrag(const Touch& touch) {
    const Point way = touch.position - touch.start;
    return std::hypot(way.x, way.y) > DragDistance;
}

bool Widget::acceptsTouches() const {
    if (!touchable()) return false;
    for (const Node* node = this; node; node = node->parent()) {
        const auto* widget = dynamic_cast<const Widget*>(node);
        if (widget && !widget->enabled) return false;
    }
    return true;
}

void Widget::touched(TouchEvent event, const Touch& touch) {
    // Stored first, so that the handler can read lastTouch() for the event it is handling.
    lastTouch_ = touch;
    // A copy: the handler may replace itself.
    if (const TouchHandler handler = handler_) handler(*this, event);
}

bool Widget::covers(Point world) const {
    return Rect{{}, size()}.contains(toLocal(world));
}

std::shared_ptr<Widget> hitBelow(const Node& node, Point world) {
    const auto* parent = dynamic_cast<const Widget*>(&node);
    const auto& children = node.children();
    for (auto child = children.rbegin(); child != children.rend(); ++child) {
        if (parent && !parent->showsChild(**child, world)) continue;
        if (const auto widget = std::dynamic_pointer_cast<Widget>(*child)) {
            if (auto hit = widget->hit(world)) return hit;
        } else if (!dynamic_cast<const Layer*>(child->get())) {  // layers take their touches themselves
            // A plain node takes no touch itself but may hold widgets, so the search goes on
            // through it.
            if (auto hit = hitBelow(**child, world)) return hit;
        }
    }
    return nullptr;
}

std::shared_ptr<Widget> Widget::hit(Point world) {
    if (!enabled) return nullptr;
    if (auto below = hitBelow(*this, world)) return below;
    // The widget's own area is tested only after its children, so a child that sticks out can
    // still be hit there unless showsChild() cuts it off.
    return touchable() && covers(world) ? std::static_pointer_cast<Widget>(shared_from_this()) : nullptr;
}

Point Widget::touchPoint() const {
    const auto isFree = [this](Point world) {
        const Node* child = this;
        for (const Node* node = parent(); node; child = node, node = node->parent()) {
            const auto* widget = dynamic_cast<const Widget*>(node);
            if (widget && !widget->showsChild(*child, world)) return false;
        }
        return !hitBelow(*this, world);
    };
    const Point centre = toWorld({size().width / 2, size().height / 2});
    if (isFree(centre)) return centre;
    // Finer than the margins that layouts leave around children.
    constexpr int Steps = 40;
    // Tries the middles of a 40 by 40 grid, row by row: at a width of 80 the columns lie at 1, 3
    // and so on up to 79.
    for (int row = 0; row < Steps; ++row) {
        for (int column = 0; column < Steps; ++column) {
            const Point point =
                toWorld({size().width * (column + 0.5f) / Steps, size().height * (row + 0.5f) / Steps});
            if (isFree(point)) return point;
        }
    }
    return centre;
}

// newInstance() supplies the type and copyFrom() the state, so a subclass with fields of its own
// has to override both. Children that are not widgets are left out.
std::shared_ptr<Widget> Widget::clone() const {
    auto copy = newInstance();
    copy->copyFrom(*this);
    for (const auto& child : children()) {
        if (const auto* widget = dynamic_cast<const Widget*>(child.get())) copy->addChild(widget->clone());
    }
    return copy;
}

void Widget::copyFrom(const Widget& other) {
    name = other.name;
    tag = other.tag;
    visible = other.visible;
    opacity = other.opacity;
    rotation = other.rotation;
    scaleX = other.scaleX;
    scaleY = other.scaleY;
    color = other.color;
    setAnchor(other.anchor());
    setPosition(other.position());
    setSize(other.size());
    setZOrder(other.zOrder());
    enabled = other.enabled;
    bright = other.bright;
    // Copied as set or unset: a panel that was touchable only through its handler stays
    // untouchable as a copy until one is bound.
    touchable_ = other.touchable_;
    userData = other.userData;
}

}  // namespace engine
