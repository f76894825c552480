#pragma once

#include <memory>
#include <string>

#include "engine/ui/Widget.h"

// The controls of the game that the tutorial points at, wherever they are on the scene.

// The topmost control of that name that a finger can use. Of several names, separated by commas, the first
// that is there counts: some controls open one after the other without telling the tutorial.
std::shared_ptr<engine::Widget> findControl(const std::string& names);
// Puts a mark of the tutorial's around it.
void surround(engine::Widget& mark, const engine::Widget& control);
