/*
 * Lets the wrapped movement take its step first, then turns the node by the way it really went, so
 * it works with any movement.
 */
#include "money/casino/fishing/QVRotateWithAction.h"

#include <cmath>
#include <numbers>

#include "engine/scene/Node.h"

engine::ActionPtr QVRotateWithAction::create(engine::ActionPtr movement) {
    return std::make_shared<QVRotateWithAction>(std::move(movement));
}

float QVRotateWithAction::step(engine::Node& target, float seconds) {
    const engine::Point before = target.position();
    const float left = movement_->step(target, seconds);
    const engine::Point moved = target.position() - before;
    if (moved == engine::Point{}) return left;  // no direction: it keeps the last
    // Steps of (3, 3) and (-3, -3) both give a rise of 3 and so an angle of -45 degrees.
    const float rise = moved.x < 0 ? -moved.y : moved.y;
    target.rotation = std::atan2(-rise, std::abs(moved.x)) * 180 / std::numbers::pi_v<float>;
    return left;
}
