#pragma once

#include <ostream>

#include "host/driver/Game.h"

namespace host {

// Plays the game's first minutes by itself and shows each screen it reaches. False when something that
// belongs on a screen is not there, or when the output ends.
bool playTour(Game& game, std::ostream& out);

}  // namespace host
