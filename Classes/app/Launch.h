#pragma once

// The way into the game, and out of it.
namespace launch {

// What the phone calls whenever its drawing surface was made: the first time creates the application and runs
// it, later ones only restore what the drawing lost.
void rendererInit(int width, int height);

// The next frame, at a time in seconds that also counts while the phone sleeps. After a break the game goes
// on where it was; only its clock catches up. False when the player has left the game.
bool renderFrame(double now);

// Ends everything in a fixed order. The next rendererInit() starts anew.
void shutdown();

}  // namespace launch
