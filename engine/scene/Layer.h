#pragma once

#include "engine/scene/Node.h"
#include "engine/scene/Touch.h"

namespace engine {

// A full-screen node that can take touches itself.
class Layer : public Node {
  public:
    bool init() override;
    std::string kind() const override { return "layer"; }

    bool touchEnabled = false;
    int touchPriority = 0;
    bool swallowsTouches = true;

    // Whether the layer claims the touch; only then do the others follow.
    virtual bool onTouchBegan(const Touch&) { return false; }
    virtual void onTouchMoved(const Touch&) {}
    virtual void onTouchEnded(const Touch&) {}
    virtual void onTouchCancelled(const Touch&) {}
};

}  // namespace engine
