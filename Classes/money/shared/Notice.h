#pragma once

#include <string>

#include "engine/scene/Node.h"

namespace money {

// A notice over a screen: why something can't be done now. The title and the heading are keys of the language
// file.
void showNotice(engine::Node& screen, const std::string& title, const std::string& heading,
                const std::string& text);

}  // namespace money
