#pragma once

#include <string>

namespace feature {

// How many lines a text fills, at least one. A line's length is given in words as long as the one for "news",
// since letters of different languages take different space.
int filledLines(const std::string& text, int wordsPerLine);
// How many lines to keep free for it: a text shorter than a line gets a spare one.
int linesFor(const std::string& text, int wordsPerLine);

}  // namespace feature
