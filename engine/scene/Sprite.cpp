/*
 * Sizes a sprite by its current frame; an empty name isn't looked up.
 */
#include "engine/scene/Sprite.h"

#include "engine/services/SpriteFrames.h"

namespace engine {

void Sprite::setFrame(std::string frame) {
    frame_ = std::move(frame);
    setSize(frame_.empty() ? Size{} : SpriteFrames::instance().sizeOf(frame_));
}

}  // namespace engine
