#pragma once

#include <string>

namespace feature {

// How many lines to keep free for a text, at least one. A line's length is given in words as long as the one
// for "news", since letters of different languages take different space.
int linesFor(const std::string& text, int wordsPerLine);

}  // namespace feature
