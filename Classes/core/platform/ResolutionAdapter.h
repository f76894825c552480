#pragma once

#include "engine/base/Geometry.h"

// The screen in the units that everything is laid out in: always 640 wide, as high as the phone's screen
// demands.
class ResolutionAdapter {
  public:
    static ResolutionAdapter& getInstance();

    // Fits the design size to the phone's frame.
    void reviseVirtualScreen();

    float designWidth = 0, designHeight = 0;
    float centerX = 0, centerY = 0;
    float screenScale = 0;  // pixels for each unit
    float topY = 0, rightX = 0, leftX = 0, bottomY = 0;

    engine::Point center() const { return {centerX, centerY}; }
};
