#pragma once

// The server keeps how far the player has come as a guide id. Above this one the tutorial is over.
inline constexpr int LastTutorialGuide = 8;
