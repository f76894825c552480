#pragma once

#include <any>
#include <optional>

#include "engine/scene/Node.h"
#include "engine/scene/Touch.h"

namespace engine {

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
    const TouchHandler& touchHandler() const { return handler_; }
    // Hands an event to the handler; kinds with behaviour of their own (sliders, lists) add it here.
    virtual void touched(TouchEvent event, const Touch& touch);
    // Where the current or last touch of this widget began and is.
    const Touch& lastTouch() const { return lastTouch_; }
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

}  // namespace engine
