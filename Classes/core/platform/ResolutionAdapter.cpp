#include "core/platform/ResolutionAdapter.h"

#include "engine/scene/Director.h"

ResolutionAdapter& ResolutionAdapter::getInstance() {
    static ResolutionAdapter adapter;
    return adapter;
}

void ResolutionAdapter::reviseVirtualScreen() {
    engine::Director& director = engine::Director::instance();
    const engine::Size pixels = director.frameSize();
    designWidth = 640;
    screenScale = pixels.width / designWidth;
    designHeight = pixels.height / screenScale;
    director.setDesignSize({designWidth, designHeight});

    centerX = designWidth / 2;
    centerY = designHeight / 2;
    rightX = designWidth - 1;
    topY = designHeight - 1;
    leftX = bottomY = 0;
}
