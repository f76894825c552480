#pragma once

#include <memory>

#include "engine/base/Geometry.h"

namespace engine {

class Layer;
class Widget;

enum class TouchEvent { Began = 0, Moved = 1, Ended = 2, Cancelled = 3 };

struct Touch {
    Point start;
    Point position;
};

// One finger. Layers are asked by touch priority (lower first), then from the topmost down; a layer that
// claims the touch gets the rest of it, and ends the search when it swallows touches.
class TouchDispatcher {
  public:
    static TouchDispatcher& instance();

    // Each returns the widget that the touch went to, or null.
    std::shared_ptr<Widget> begin(Point position);
    std::shared_ptr<Widget> move(Point position);
    std::shared_ptr<Widget> end(Point position);
    void cancel();
    // The first layer that claims the touch in hand, or null.
    std::shared_ptr<Layer> layer() const;

  private:
    TouchDispatcher();
    ~TouchDispatcher();
    struct State;
    std::unique_ptr<State> state_;
};

}  // namespace engine
