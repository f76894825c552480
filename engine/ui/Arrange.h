#pragma once

#include <memory>
#include <vector>

#include "engine/ui/Widget.h"

namespace engine {

// A widget's size and place in its parent's units.
Size scaledSize(const Widget& widget);
Rect boundsInParent(const Widget& widget);
void placeCorner(Widget& widget, Point lowerLeft);

// Puts the widgets without a place into rows from the top left, clear of those that have one, and returns the
// size that holds them all with a margin. A container whose size is fixed keeps it; otherwise `size` is the
// smallest allowed.
Size arrange(const std::vector<std::shared_ptr<Widget>>& placed,
             const std::vector<std::shared_ptr<Widget>>& loose, Size size, bool fixed);

}  // namespace engine
