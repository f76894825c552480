#pragma once

// The places of the city: starts the one that the button with this tag leads to, if any.
void openPlace(int tag);
