/*
 * Plain value types for positions, sizes, areas and colours. Their fields are compared exactly,
 * without a tolerance for rounding.
 */
#pragma once

#include <cstdint>

namespace engine {

// The origin is the lower left corner; y grows upwards.
struct Point {
    float x = 0, y = 0;
    friend bool operator==(const Point&, const Point&) = default;
    friend Point operator+(Point a, Point b) { return {a.x + b.x, a.y + b.y}; }
    friend Point operator-(Point a, Point b) { return {a.x - b.x, a.y - b.y}; }
};

struct Size {
    float width = 0, height = 0;
    friend bool operator==(const Size&, const Size&) = default;
};

struct Rect {
    Point origin;
    Size size;
    // The left and lower edges belong to the rectangle, the right and upper ones don't: from 0
    // with width 10, x = 0 is inside and x = 10 is not. Neighbours thus never share a point.
    bool contains(Point p) const {
        return p.x >= origin.x && p.y >= origin.y && p.x < origin.x + size.width &&
               p.y < origin.y + size.height;
    }
    // Rectangles that merely touch at an edge don't intersect.
    bool intersects(const Rect& other) const {
        return origin.x < other.origin.x + other.size.width && other.origin.x < origin.x + size.width &&
               origin.y < other.origin.y + other.size.height && other.origin.y < origin.y + size.height;
    }
};

struct Color {
    std::uint8_t red = 255, green = 255, blue = 255;
    friend bool operator==(const Color&, const Color&) = default;
};

}  // namespace engine
