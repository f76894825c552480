#pragma once

#include <functional>
#include <string>

#include "engine/scene/Node.h"

// A dialog that tells the player something and offers one way on, beside closing it.
struct Offer {
    std::string title, body, button;  // texts as the player sees them
    float buttonWidth = 0;
};
void showOffer(engine::Node& screen, const Offer& offer, std::function<void()> accept);
