#pragma once

// The way into the game, and out of it.
namespace launch {

// What the phone calls whenever its drawing surface was made: the first time creates the application and runs
// it, later ones only restore what the drawing lost.
void rendererInit(int width, int height);

// Ends everything in a fixed order. The next rendererInit() starts anew.
void shutdown();

}  // namespace launch
