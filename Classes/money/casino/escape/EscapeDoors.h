#pragma once

#include <array>
#include <vector>

// The doors of the escape game. Each has one right key among several, known by its pattern.
namespace escape {

inline constexpr int Doors = 5;

// In each row of a key one of the columns 0 to 3 is missing, or none: 4.
inline constexpr int Rows = 12, Columns = 4;
using Pattern = std::array<int, Rows>;

struct Door {
    int rightKey = 0;
    std::vector<Pattern> keys;
};
// Each door has two keys more than the one before; the first is door 1.
Door drawDoor(int number);

// The picture of a key shows its mirror image.
constexpr int mirrored(int column) {
    return Columns - column;
}

}  // namespace escape
