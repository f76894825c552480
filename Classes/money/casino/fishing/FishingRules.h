#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/base/Geometry.h"

class CPlayer;

namespace fishing {

// The number of an attribute that is too low for fishing, the last one if there are several; 0: none.
int weakAttribute(const CPlayer& player);

struct Fish {
    int id = 0;
    std::string name;
    int price = 0;  // in gold
    int rate = 0;   // its chance in a hundred
};
std::vector<Fish> fishTable();
// The fish for a roll from 1 to 100: each has its share, and the last takes what is left. Null without fish.
const Fish* fishFor(int roll, const std::vector<Fish>& table);
std::optional<Fish> drawFish();

// A remark on the rubbish at the hook.
std::string drawRubbish();

// The curve on which a fish swims across the pond.
struct Path {
    engine::Point control1, control2;
    int seconds = 0;
};
Path drawPath(engine::Point start, engine::Point end);

}  // namespace fishing
