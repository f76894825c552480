#pragma once

#include <memory>

#include "engine/scene/Node.h"

// The way from a screen to a place of another module, which may ask the server before it shows anything.
namespace feature {

// In place of a screen's own module: that one goes on running.
inline constexpr int StaysRunning = 0;

// Starts the next module. The own one ends once its screen has left the scene. When the server refuses the
// next place, the player is still on this screen and goes on.
void leaveFor(const std::shared_ptr<engine::Node>& screen, int ownModule, int nextModule, int startType = 0);
// The same to the player's friends, whose module always runs.
void leaveForFriends(const std::shared_ptr<engine::Node>& screen, int ownModule);

// What the business district can refill.
enum class Refill { Awareness = 1, Logic, Health, Personality, Glamour, Communication };
void leaveForBusinessDistrict(const std::shared_ptr<engine::Node>& screen, int ownModule, Refill refill);

}  // namespace feature
