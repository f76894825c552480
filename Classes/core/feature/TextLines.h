#pragma once

#include <string>

namespace feature {

// How many lines a text fills, at least one. A line's length is given in words as long as the one for "news",
// since letters of different languages take different space.
int filledLines(const std::string& text, int wordsPerLine);
// How many lines to keep free for it: a text shorter than a line gets a spare one.
int linesFor(const std::string& text, int wordsPerLine);

// The characters that a player may write to others at once. Their phones take no more than 1024 bytes, in
// which the writer's name and id must fit too; a character may have four bytes.
inline constexpr int LongestLine = 200;

}  // namespace feature
