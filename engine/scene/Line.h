#pragma once

#include "engine/scene/Node.h"

namespace engine {

// A straight line between two points of the parent.
class Line : public Node {
  public:
    Line(Point from, Point to) : from(from), to(to) {}
    std::string kind() const override { return "line"; }

    const Point from, to;
    float width = 1;
};

}  // namespace engine
