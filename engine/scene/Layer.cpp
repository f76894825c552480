/*
 * Lays a new layer over the design size, read once at init().
 */
#include "engine/scene/Layer.h"

#include "engine/scene/Director.h"

namespace engine {

bool Layer::init() {
    setAnchor({0, 0});
    setSize(Director::instance().designSize());
    return true;
}

}  // namespace engine
