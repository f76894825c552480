#include "money/casino/escape/EscapeDoors.h"

#include <algorithm>

#include "core/data/RandomNumber.h"

namespace escape {

namespace {

Pattern drawPattern() {
    constexpr int NarrowRows = 2;
    Pattern pattern;
    for (int row = 0; row < Rows; ++row)
        pattern[row] = row < NarrowRows ? randomBelow(3) : std::min(randomBelow(6), Columns);
    return pattern;
}

}  // namespace

Door drawDoor(int number) {
    Door door;
    const int keys = 2 * number;
    door.rightKey = randomBelow(keys);
    for (int key = 0; key < keys; ++key) door.keys.push_back(drawPattern());
    return door;
}

}  // namespace escape
