#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"

namespace engine {

class Node;

// Something that changes a node over time. An action belongs to the one node that runs it; to run it on
// several, clone it.
class Action {
  public:
    virtual ~Action() = default;
    virtual void start(Node& target) = 0;
    // Advances by the time given and returns what is left of it, so that the next action of a sequence takes
    // over in the same tick. While the action is not done nothing is left.
    virtual float step(Node& target, float seconds) = 0;
    virtual bool isDone() const = 0;
    // The node runs it no more; comes also from inside its own step. Composed actions then start nothing new.
    virtual void stop() {}
    // The seconds it takes, as far as that is known beforehand.
    virtual float duration() const { return 0; }
    virtual std::shared_ptr<Action> clone() const = 0;

    int tag = -1;
};

using ActionPtr = std::shared_ptr<Action>;

// All linear in time. Durations are seconds and may be 0.
ActionPtr moveTo(float seconds, Point target);
ActionPtr moveBy(float seconds, Point offset);
ActionPtr bezierTo(float seconds, Point control1, Point control2, Point target);
ActionPtr scaleTo(float seconds, float x, float y);
ActionPtr scaleBy(float seconds, float x, float y);
ActionPtr rotateBy(float seconds, float degrees);
ActionPtr fadeTo(float seconds, int opacity);
ActionPtr fadeIn(float seconds);
ActionPtr fadeOut(float seconds);
ActionPtr delay(float seconds);
ActionPtr call(std::function<void()> function);
ActionPtr callWithNode(std::function<void(Node&)> function);
ActionPtr removeSelf();
// Shows the frames one after the other on a sprite or image, and the first one again at the end if wanted.
ActionPtr animate(std::vector<std::string> frames, float secondsPerFrame, bool restoreFirstFrame = false);

ActionPtr sequence(std::vector<ActionPtr> actions);
ActionPtr spawn(std::vector<ActionPtr> actions);
ActionPtr repeat(ActionPtr action, int times);
ActionPtr repeatForever(ActionPtr action);

enum class Ease { SineIn, SineOut, SineInOut };
ActionPtr eased(Ease curve, ActionPtr action);

}  // namespace engine
