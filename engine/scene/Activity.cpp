/*
 * Keeps a node's timers and actions and moves them on by the seconds of a tick. The Activity
 * holding them is made when first needed, and a running node joins the director's list at the same
 * moment. The director calls stepTimers and, in a later pass, stepActions, which takes the node
 * off the list once nothing is left.
 */
#include "engine/scene/Activity.h"

#include <cmath>

#include "engine/scene/Director.h"

namespace engine {

Node::Activity& Node::activity() {
    if (!activity_) activity_ = std::make_unique<Activity>();
    // A node off the scene isn't listed here; enter() does that when it joins.
    if (running_) Director::instance().activate(*this);
    return *activity_;
}

void Node::schedule(const std::string& key, float seconds, std::function<void()> function, bool repeats) {
    cancelTimer(key);
    activity().timers.add(
        std::make_unique<Activity::Timer>(Activity::Timer{key, seconds, repeats, std::move(function)}));
}

void Node::every(const std::string& key, float seconds, std::function<void()> function) {
    schedule(key, seconds, std::move(function), true);
}

void Node::once(const std::string& key, float seconds, std::function<void()> function) {
    schedule(key, seconds, std::move(function), false);
}

void Node::cancelTimer(const std::string& key) {
    if (activity_) activity_->timers.removeIf([&](const auto& timer) { return timer.key == key; });
}

void Node::cancelAllTimers() {
    if (activity_) activity_->timers.clear();
}

bool Node::hasTimer(const std::string& key) const {
    return activity_ && activity_->timers.has([&](const auto& timer) { return timer.key == key; });
}

void Node::run(ActionPtr action) {
    if (!action) return;
    auto& actions = activity().actions;
    // An action that starts itself again from its own call is still busy.
    if (actions.has([&](const Action& other) { return &other == action.get(); })) action = action->clone();
    // Start comes before adding, so no step can reach an action that hasn't started.
    action->start(*this);
    actions.add(std::move(action));
}

void Node::run(ActionPtr action, int tag) {
    if (!action) return;
    action->tag = tag;
    run(std::move(action));
}

namespace {

template <class Predicate>
void stopWhere(LiveList<ActionPtr>& actions, Predicate matches) {
    actions.removeIf([&](Action& action) {
        if (!matches(action)) return false;
        action.stop();
        return true;
    });
}

}  // namespace

void Node::stopActions() {
    if (activity_) stopWhere(activity_->actions, [](const Action&) { return true; });
}

void Node::stopAction(int tag) {
    if (activity_) stopWhere(activity_->actions, [&](const Action& action) { return action.tag == tag; });
}

bool Node::hasAction(int tag) const {
    return activity_ && activity_->actions.has([&](const Action& action) { return action.tag == tag; });
}

bool Node::isActing() const {
    return activity_ && !activity_->actions.empty();
}

void Node::endActivities() {
    cancelAllTimers();
    stopActions();
    // What a timer held may close a child when it goes.
    for (const auto& child : std::vector(children_)) child->endActivities();
}

void Node::stepTimers(float seconds) {
    auto& timers = activity_->timers;
    timers.forEach([&](Activity::Timer& timer) {
        // Asked for each timer, since one timer's function may pause the node and so hold the
        // rest.
        if (paused_) return;
        timer.elapsed += seconds;
        // With an interval of 0.5, 0.499995 elapsed is due; a repeating timer then carries
        // -0.000005 on, so its beat doesn't drift.
        if (timer.elapsed + TimeTolerance < timer.interval) return;
        // A one-shot timer is taken out before its function runs, so by then its key is free
        // again. A repeating one with interval 1 and 2.5 elapsed keeps 0.5 and calls once.
        // Interval 0 skips the division and is due at each tick.
        if (!timer.repeats)
            timers.removeIf([&](const auto& other) { return &other == &timer; });
        else if (timer.interval > 0)
            // Beats that were missed are left out, not made up for.
            timer.elapsed -= timer.interval * std::floor((timer.elapsed + TimeTolerance) / timer.interval);
        timer.function();
    });
}

void Node::stepActions(float seconds) {
    auto& actions = activity_->actions;
    actions.forEach([&](Action& action) {
        if (paused_) return;
        action.step(*this, seconds);
        if (action.isDone()) actions.removeIf([&](const Action& other) { return &other == &action; });
    });
    // A node that only waits for a timer stays listed.
    if (activity_->isEmpty()) Director::instance().deactivate(*this);
}

}  // namespace engine
