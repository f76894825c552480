#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Sprite.h"

// Pictures in a circle, of which three are seen: the chosen one in the middle, smaller and paler ones at its
// sides.
class Carousel : public engine::Node {
  public:
    // Which way the pictures move.
    enum class Direction { Right, Left };
    struct Look {
        float distance;   // of the side pictures from the middle
        float sideScale;  // their scale
        int leavingZ;     // the z-order of the picture that leaves the middle
        int enteringZ;    // and of the one that appears at a side
    };
    explicit Carousel(Look look) : look_(look) {}

    // From left to right; those behind the third wait in hiding. The tag is what chosen() says.
    void add(const std::string& frame, int tag, int z);
    void turn(Direction direction);
    bool isTurning() const { return hasTimer("turning"); }
    int chosen() const;  // 0 when there are no pictures

  private:
    enum Place { LeftSide, Middle, RightSide, Places };
    struct Pose {
        float x, scale;
        int opacity;
    };
    Pose poseAt(std::size_t place) const;

    const Look look_;
    std::vector<std::shared_ptr<engine::Sprite>> pictures_;
};
