/*
 * Routes a touch to the widget that the hit test finds when it begins, and tells that widget's
 * ancestors of each event afterwards. The layer holds the widget weakly in touched_, and later
 * events go out only while it still lies below the layer. Once the touch counts as a drag, a
 * container further up may take it over.
 */
#include "engine/ui/UILayer.h"

#include "engine/base/HandlerScope.h"

namespace engine {
namespace {

// A node counts as below itself, because the walk starts at the node.
bool isBelow(const Node& node, const Node& ancestor) {
    const Node* next = &node;
    while (next && next != &ancestor) next = next->parent();
    return next != nullptr;
}

}  // namespace

bool UILayer::onTouchBegan(const Touch& touch) {
    const auto widget = hitBelow(*this, touch.position);
    touched_ = widget;
    dragging_ = false;
    if (!widget) return false;
    deliver(TouchEvent::Began, touch, *widget);
    return true;
}

void UILayer::onTouchMoved(const Touch& touch) {
    auto widget = touched_.lock();
    if (!widget || !isBelow(*widget, *this)) return;
    const HandlerScope scope;
    if (!dragging_ && isDrag(touch)) widget = giveDragToContainer(touch, widget);
    if (widget) deliver(TouchEvent::Moved, touch, *widget);
}

void UILayer::onTouchEnded(const Touch& touch) {
    const auto widget = touched_.lock();
    // Let go before delivering, so that handlers find no touch in hand.
    touched_.reset();
    if (!widget || !isBelow(*widget, *this)) return;
    deliver(widget->covers(touch.position) ? TouchEvent::Ended : TouchEvent::Cancelled, touch, *widget);
}

void UILayer::onTouchCancelled(const Touch& touch) {
    const auto widget = touched_.lock();
    touched_.reset();
    if (widget && isBelow(*widget, *this)) deliver(TouchEvent::Cancelled, touch, *widget);
}

void UILayer::deliver(TouchEvent event, const Touch& touch, Widget& widget) {
    const HandlerScope scope;
    widget.touched(event, touch);
    // The ancestors hear of it only while the handlers leave them and the screen in place.
    for (Node* node = widget.parent(); node && node != this && isRunning(); node = node->parent()) {
        if (auto* ancestor = dynamic_cast<Widget*>(node)) ancestor->touchedBelow(event, touch, widget);
    }
}

// Returns the widget that has the touch now; null when a handler took it off the screen.
std::shared_ptr<Widget> UILayer::giveDragToContainer(const Touch& touch, std::shared_ptr<Widget> widget) {
    const Point offset = touch.position - touch.start;
    for (Node* node = widget.get(); node && node != this; node = node->parent()) {
        const auto owner = std::dynamic_pointer_cast<Widget>(node->shared_from_this());
        // The search starts at the widget itself, so a slider inside a scroll area keeps its own
        // drag.
        if (!owner || !owner->takesDrag(offset)) continue;
        dragging_ = true;
        if (owner == widget) return widget;
        // Set before the old widget hears Cancelled, so its handlers already see the new owner.
        // They may also remove that owner, hence the check that follows.
        touched_ = owner;
        deliver(TouchEvent::Cancelled, touch, *widget);
        if (!isBelow(*owner, *this)) return nullptr;
        deliver(TouchEvent::Began, touch, *owner);
        return isBelow(*owner, *this) ? owner : nullptr;
    }
    // With no taker dragging_ stays false, so the next move asks again with its new offset.
    return widget;
}

}  // namespace engine
