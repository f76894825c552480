#pragma once

#include "engine/scene/Node.h"

namespace engine {

// A picture from a sprite sheet, by its frame's name; it has the frame's size. A frame that no loaded sheet
// has is remembered by name all the same.
class Sprite : public Node {
  public:
    explicit Sprite(std::string frame = {}) { setFrame(std::move(frame)); }
    std::string kind() const override { return "sprite"; }
    const std::string& frame() const { return frame_; }
    void setFrame(std::string frame);
    bool flipX = false, flipY = false;

  private:
    std::string frame_;
};

// A skeletal figure: only which movement it plays can be observed.
class Armature : public Node {
  public:
    explicit Armature(std::string armature) { name = std::move(armature); }
    std::string kind() const override { return "armature"; }
    void play(int movement) { movement_ = std::to_string(movement); }
    void play(std::string movement) { movement_ = std::move(movement); }
    const std::string& movement() const { return movement_; }

  private:
    std::string movement_;
};

}  // namespace engine
