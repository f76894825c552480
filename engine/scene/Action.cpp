/*
 * Implements the actions that change a node over time and the functions that make them. The basic
 * ones are Tweens, which read the node's state when they start and then set it from the part of
 * their time that has passed; Sequence, Spawn and Repeat drive other actions. An action needs
 * start() before its first step(), and is stepped until isDone(). step() returns the seconds it
 * had no use for, so that the next action can begin within the same tick and no time is lost
 * between them.
 */
#include "engine/scene/Action.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/scene/Activity.h"
#include "engine/scene/Sprite.h"
#include "engine/ui/Widgets.h"

namespace engine {

namespace {

// Changes the node as a function of the part of its time that has passed, 0 to 1.
class Tween : public Action {
  public:
    using Change = std::function<void(Node&, float part)>;
    // Makes the change from the node's state at the start.
    using Begin = std::function<Change(Node&)>;

    Tween(float seconds, Begin begin) : duration_(std::max(seconds, 0.0f)), begin_(std::move(begin)) {}

    void start(Node& target) override {
        elapsed_ = 0;
        done_ = false;
        // Made anew at each start, so a repeated action sets out from the state that its last
        // round left behind.
        change_ = begin_(target);
    }
    float step(Node& target, float seconds) override {
        elapsed_ += seconds;
        // Ticks that add up to a hair less than the duration still finish the action, instead of
        // costing one more tick.
        done_ = elapsed_ + TimeTolerance >= duration_;
        // With a duration of 0.5, 0.4 elapsed and a step of 0.2, 0.1 is left. The max covers an
        // end within the tolerance, where the difference is negative.
        const auto left = done_ ? static_cast<float>(std::max(elapsed_ - duration_, 0.0)) : 0.0f;
        // The last change gets exactly 1, so the end value is reached without rounding, and a
        // duration of 0 is never divided by.
        change_(target, done_ ? 1 : static_cast<float>(elapsed_ / duration_));
        return left;
    }
    bool isDone() const override { return done_; }
    float duration() const override { return static_cast<float>(duration_); }
    // The copy shares no progress and has no change_ yet, so it must be started before it is
    // stepped.
    ActionPtr clone() const override { return std::make_shared<Tween>(duration(), begin_); }

  private:
    double duration_;
    double elapsed_ = 0;
    bool done_ = false;
    Begin begin_;
    Change change_;
};

ActionPtr tween(float seconds, Tween::Begin begin) {
    return std::make_shared<Tween>(seconds, std::move(begin));
}

Point between(Point from, Point to, float part) {
    return {std::lerp(from.x, to.x, part), std::lerp(from.y, to.y, part)};
}

// An action made of others.
class Group : public Action {
  public:
    // Null parts are dropped here, so the other methods needn't check for them.
    explicit Group(std::vector<ActionPtr> parts) : parts_(std::move(parts)) { std::erase(parts_, nullptr); }
    void start(Node&) override { stopped_ = false; }
    // May be called from a part's own function while step() is still running; stopped_ then tells
    // that step to return without starting or stepping anything further.
    void stop() override {
        stopped_ = true;
        for (const auto& part : parts_) part->stop();
    }

  protected:
    std::vector<ActionPtr> cloneParts() const {
        std::vector<ActionPtr> copies;
        for (const auto& part : parts_) copies.push_back(part->clone());
        return copies;
    }
    std::vector<ActionPtr> parts_;
    bool stopped_ = false;
};

class Sequence : public Group {
  public:
    using Group::Group;
    void start(Node& target) override {
        Group::start(target);
        current_ = 0;
        if (!parts_.empty()) parts_[0]->start(target);
    }
    // Passes the remaining seconds from part to part. With parts of 0.1 and 0.3 seconds, a step of
    // 0.2 ends the first and takes the second 0.1 into its time.
    float step(Node& target, float seconds) override {
        while (!isDone()) {
            seconds = parts_[current_]->step(target, seconds);
            // A part may have stopped the whole sequence, and then its successor must not start,
            // even if the part is done.
            if (stopped_ || !parts_[current_]->isDone()) return 0;
            if (++current_ < parts_.size()) parts_[current_]->start(target);
        }
        return seconds;
    }
    bool isDone() const override { return current_ == parts_.size(); }
    float duration() const override {
        float sum = 0;
        for (const auto& part : parts_) sum += part->duration();
        return sum;
    }
    ActionPtr clone() const override { return std::make_shared<Sequence>(cloneParts()); }

  private:
    std::size_t current_ = 0;
};

class Spawn : public Group {
  public:
    using Group::Group;
    void start(Node& target) override {
        Group::start(target);
        // Only this list shrinks as parts finish; parts_ stays whole for the next start and for
        // clones.
        running_ = parts_;
        for (const auto& part : parts_) part->start(target);
    }
    float step(Node& target, float seconds) override {
        float left = seconds;
        // Walks a copy, so the loop stays valid if a part's function starts the group again and
        // replaces running_.
        for (const auto& part : std::vector(running_)) {
            // The part that ends last decides what is left, hence the smallest remainder. While
            // one is unfinished, the group returns 0.
            left = std::min(left, part->step(target, seconds));
            if (stopped_) return 0;
        }
        std::erase_if(running_, [](const ActionPtr& part) { return part->isDone(); });
        return isDone() ? left : 0;
    }
    bool isDone() const override { return running_.empty(); }
    float duration() const override {
        float longest = 0;
        for (const auto& part : parts_) longest = std::max(longest, part->duration());
        return longest;
    }
    ActionPtr clone() const override { return std::make_shared<Spawn>(cloneParts()); }

  private:
    std::vector<ActionPtr> running_;
};

// Holds one part, or none when it was given a null action; then it is done at once and returns all
// its seconds.
class Repeat : public Group {
  public:
    static constexpr int Forever = -1;

    Repeat(ActionPtr action, int times) : Group({std::move(action)}), times_(times) {}
    void start(Node& target) override {
        Group::start(target);
        rounds_ = 0;
        if (!isDone()) parts_[0]->start(target);
    }
    float step(Node& target, float seconds) override {
        // Time left by one round goes into the next: an action of 0.1 seconds, stepped by 0.25,
        // completes two rounds and is 0.05 into the third.
        while (!isDone()) {
            const float before = seconds;
            seconds = parts_[0]->step(target, seconds);
            if (stopped_ || !parts_[0]->isDone()) return 0;
            // Endless rounds aren't counted, so the counter can't overflow.
            if (times_ != Forever) ++rounds_;
            if (!isDone()) parts_[0]->start(target);
            // An endless action without a duration gets one round a tick.
            if (times_ == Forever && seconds >= before) return 0;
        }
        return seconds;
    }
    bool isDone() const override { return parts_.empty() || (times_ != Forever && rounds_ >= times_); }
    // An endless action counts as 0 seconds, because the max cuts off the -1 of Forever. A
    // sequence's sum therefore leaves it out.
    float duration() const override {
        return parts_.empty() ? 0 : parts_[0]->duration() * static_cast<float>(std::max(times_, 0));
    }
    ActionPtr clone() const override {
        return std::make_shared<Repeat>(parts_.empty() ? nullptr : parts_[0]->clone(), times_);
    }

  private:
    int times_;
    int rounds_ = 0;
};

// Turns the part of the time into the part of the change, both from 0 to 1. At half time SineIn
// has reached about 0.29, SineOut 0.71 and SineInOut 0.5.
float onCurve(Ease curve, float part) {
    constexpr float Pi = std::numbers::pi_v<float>;
    switch (curve) {
        case Ease::SineIn:
            return 1 - std::cos(part * Pi / 2);
        case Ease::SineOut:
            return std::sin(part * Pi / 2);
        case Ease::SineInOut:
            return (1 - std::cos(part * Pi)) / 2;
    }
    return part;
}

// Does nothing for a node that is neither a Sprite nor an ImageView.
void showFrame(Node& target, const std::string& frame) {
    if (auto* sprite = dynamic_cast<Sprite*>(&target)) sprite->setFrame(frame);
    if (auto* image = dynamic_cast<ImageView*>(&target)) image->loadFrame(frame);
}

}  // namespace

ActionPtr moveTo(float seconds, Point target) {
    // `from` is read when the action starts, not when it is made. Each step sets the position
    // outright and so overrides other moves, unlike moveBy.
    return tween(seconds, [=](Node& node) {
        return [=, from = node.position()](Node& moved, float part) {
            moved.setPosition(between(from, target, part));
        };
    });
}

ActionPtr moveBy(float seconds, Point offset) {
    return tween(seconds, [=](Node& node) {
        // Other moves may run at the same time: what they add is kept.
        return [=, from = node.position(), last = node.position()](Node& moved, float part) mutable {
            // The difference is what others have added since the last step. Moving by 10 from 0,
            // the node is at 5 at half time; if another move puts it at 8, `from` becomes 3 and
            // the end 13.
            from = from + (moved.position() - last);
            last = from + between({}, offset, part);
            moved.setPosition(last);
        };
    });
}

ActionPtr bezierTo(float seconds, Point control1, Point control2, Point target) {
    return tween(seconds, [=](Node& node) {
        return [=, from = node.position()](Node& moved, float part) {
            // De Casteljau's method: interpolating between the four points, then twice more
            // between the results, gives the point on the cubic curve.
            const Point a = between(from, control1, part), b = between(control1, control2, part),
                        c = between(control2, target, part);
            moved.setPosition(between(between(a, b, part), between(b, c, part), part));
        };
    });
}

ActionPtr scaleTo(float seconds, float x, float y) {
    return tween(seconds, [=](Node& node) {
        return [=, from = Point{node.scaleX, node.scaleY}](Node& scaled, float part) {
            const Point scale = between(from, {x, y}, part);
            scaled.scaleX = scale.x;
            scaled.scaleY = scale.y;
        };
    });
}

ActionPtr scaleBy(float seconds, float x, float y) {
    return tween(seconds, [=](Node& node) {
        return [=, from = Point{node.scaleX, node.scaleY}](Node& scaled, float part) {
            // The factor applies to the scale at the start: a factor of 2 takes 1.5 through 2.25
            // at half time to 3.
            scaled.scaleX = from.x * std::lerp(1.0f, x, part);
            scaled.scaleY = from.y * std::lerp(1.0f, y, part);
        };
    });
}

ActionPtr rotateBy(float seconds, float degrees) {
    return tween(seconds, [=](Node& node) {
        return
            [=, from = node.rotation](Node& turned, float part) { turned.rotation = from + degrees * part; };
    });
}

ActionPtr fadeTo(float seconds, int opacity) {
    return tween(seconds, [=](Node& node) {
        return [=, from = node.opacity](Node& faded, float part) {
            faded.opacity = from + static_cast<int>(std::lround(static_cast<float>(opacity - from) * part));
        };
    });
}

// Runs from 0 whatever opacity the node has, while fadeOut sets out from the current one. The node
// keeps its old opacity until the first step.
ActionPtr fadeIn(float seconds) {
    return tween(seconds, [](Node&) {
        return [](Node& faded, float part) { faded.opacity = static_cast<int>(std::lround(255 * part)); };
    });
}

ActionPtr fadeOut(float seconds) {
    return fadeTo(seconds, 0);
}

ActionPtr delay(float seconds) {
    return tween(seconds, [](Node&) { return [](Node&, float) {}; });
}

ActionPtr call(std::function<void()> function) {
    return callWithNode([function = std::move(function)](Node&) { function(); });
}

ActionPtr callWithNode(std::function<void(Node&)> function) {
    // A tween of 0 seconds is done in its first step, so the function runs once for each start,
    // and the tick's seconds pass on to the next action.
    return tween(0, [function = std::move(function)](Node&) {
        return [function](Node& node, float) { function(node); };
    });
}

ActionPtr removeSelf() {
    return callWithNode([](Node& node) { node.removeFromParent(); });
}

ActionPtr animate(std::vector<std::string> frames, float secondsPerFrame, bool restoreFirstFrame) {
    // The code below needs at least one frame to show.
    if (frames.empty()) return delay(0);
    const auto count = static_cast<float>(frames.size());
    return tween(secondsPerFrame * count, [=](Node&) {
        // `shown` avoids loading a frame that is already on display; -1 makes the first step load
        // one. With four frames, part 0.5 gives index 2, and at part 1 the index is held at 3.
        return [=, shown = -1](Node& node, float part) mutable {
            // A hair more, so that a frame starts in the tick that reaches its time.
            const int reached = std::min(static_cast<int>(part * count + 1e-4f), static_cast<int>(count) - 1);
            if (reached != shown) showFrame(node, frames[shown = reached]);
            if (part == 1 && restoreFirstFrame) showFrame(node, frames[shown = 0]);
        };
    });
}

ActionPtr sequence(std::vector<ActionPtr> actions) {
    return std::make_shared<Sequence>(std::move(actions));
}
ActionPtr spawn(std::vector<ActionPtr> actions) {
    return std::make_shared<Spawn>(std::move(actions));
}
ActionPtr repeat(ActionPtr action, int times) {
    // Negative numbers become 0, as -1 would otherwise mean forever.
    return std::make_shared<Repeat>(std::move(action), std::max(times, 0));
}
ActionPtr repeatForever(ActionPtr action) {
    return std::make_shared<Repeat>(std::move(action), Repeat::Forever);
}

// Runs the other action on a clock that follows the curve.
ActionPtr eased(Ease curve, ActionPtr action) {
    // Null is passed on, and a group that receives it drops it.
    if (!action) return nullptr;
    const float seconds = action->duration();
    return tween(seconds, [=, action = std::move(action)](Node& node) {
        // Each start runs its own clone, so the action passed in is never stepped and can serve
        // several runs.
        const auto inner = action->clone();
        inner->start(node);
        // Each step feeds the inner action the time by which the curve has advanced since the last
        // one. Over 2 seconds with SineIn, the first half gives it only about 0.59 seconds.
        return [=, last = 0.0f](Node& target, float part) mutable {
            const float now = part == 1 ? 1 : onCurve(curve, part);
            // The last step is generous: rounding must not leave the action unfinished.
            inner->step(target, part == 1 ? seconds : (now - last) * seconds);
            last = now;
        };
    });
}

}  // namespace engine
