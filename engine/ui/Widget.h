#pragma once

#include <any>
#include <optional>

#include "engine/scene/Node.h"
#include "engine/scene/Touch.h"

namespace engine {

// A touch that has moved farther than this from its start is a drag; containers take it from their children.
inline constexpr float DragDistance = 10;
bool isDrag(const Touch& touch);

using TouchHandler = std::function<void(Widget& sender, TouchEvent event)>;

// A node of a screen's layout. Any widget can be a button.
class Widget : public Node {
  public:
    std::string kind() const override { return "panel"; }

    // A widget takes touches when it is touchable and it and all its ancestors are enabled. Whether it can be
    // seen plays no part.
    bool enabled = true;
    bool bright = true;
    bool touchable() const { return touchable_.value_or(touchableByNature() || handler_ != nullptr); }
    void setTouchable(bool on) { touchable_ = on; }
    bool acceptsTouches() const;

    // Replaces the handler; an empty one removes it. Binding makes a widget touchable unless that was set.
    void onTouch(TouchHandler handler) { handler_ = std::move(handler); }
    // Hands an event to the handler; kinds with behaviour of their own (sliders, lists) add it here.
    virtual void touched(TouchEvent event, const Touch& touch);
    // Told to all ancestors of a widget after the widget itself had the event.
    virtual void touchedBelow(TouchEvent, const Touch&, Widget& /*touched*/) {}
    // Whether a drag is this widget's own business, also when it began on a descendant.
    virtual bool takesDrag(Point /*offset*/) const { return false; }
    // Whether a touch at that point can reach that child; an area cuts off what it doesn't show.
    virtual bool showsChild(const Node& /*child*/, Point /*world*/) const { return true; }
    // Where the current or last touch of this widget began and is.
    const Touch& lastTouch() const { return lastTouch_; }
    bool covers(Point world) const;
    // The topmost widget below (or this one) that takes a touch at this point of the screen.
    std::shared_ptr<Widget> hit(Point world);
    // A point of this widget that none of its touchable children covers: the centre, if possible.
    Point touchPoint() const;

    // A copy with all descendants, without touch handlers, timers and actions.
    std::shared_ptr<Widget> clone() const;

    // Whatever the screen wants to remember with the widget.
    std::any userData;

  protected:
    virtual bool touchableByNature() const { return false; }
    virtual std::shared_ptr<Widget> newInstance() const { return std::make_shared<Widget>(); }
    virtual void copyFrom(const Widget& other);

  private:
    std::optional<bool> touchable_;
    TouchHandler handler_;
    Touch lastTouch_;
};

// The topmost widget below a node that takes a touch at this point of the screen.
std::shared_ptr<Widget> hitBelow(const Node& node, Point world);

}  // namespace engine
