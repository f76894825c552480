#pragma once

#include <array>
#include <string>

#include "core/data/QVJson.h"

namespace proto {
class Goods;
}

// What furniture adds to the player's attributes, by their types: 1 awareness, 2 logic, 3 health,
// 4 personality, 5 glamour, 6 communicate.
using AttributeGains = std::array<long long, 7>;

// The table of effects decides where it knows the piece; otherwise what the server sent with it.
AttributeGains attributeGains(const proto::Goods& piece, const QVJson& effects);
