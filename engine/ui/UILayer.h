#pragma once

#include "engine/scene/Layer.h"
#include "engine/ui/Widget.h"

namespace engine {

// A layer that hosts widgets and hands its touches to them. Overrides of the touch calls see a touch before
// the widgets do; the base's pass it on.
class UILayer : public Layer {
  public:
    UILayer() { touchEnabled = true; }
    std::string kind() const override { return "screen"; }

    bool onTouchBegan(const Touch& touch) override;
    void onTouchMoved(const Touch& touch) override;
    void onTouchEnded(const Touch& touch) override;
    void onTouchCancelled(const Touch& touch) override;
    // The widget that has the touch in hand.
    std::shared_ptr<Widget> touchedWidget() const { return touched_.lock(); }

  private:
    void deliver(TouchEvent event, const Touch& touch, Widget& widget);
    std::shared_ptr<Widget> giveDragToContainer(const Touch& touch, std::shared_ptr<Widget> widget);

    std::weak_ptr<Widget> touched_;
    bool dragging_ = false;
};

}  // namespace engine
