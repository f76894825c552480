#include "core/feature/TextLines.h"

#include <algorithm>

#include "core/feature/Texts.h"

namespace feature {

namespace {

std::size_t lineLength(int words) {
    return words * feature::languageText("SYMBOL_NEWS").size();
}

}  // namespace

int filledLines(const std::string& text, int wordsPerLine) {
    const std::size_t line = lineLength(wordsPerLine);
    if (line == 0) return 1;
    return static_cast<int>(std::max<std::size_t>((text.size() + line - 1) / line, 1));
}

int linesFor(const std::string& text, int wordsPerLine) {
    const bool isShort = !text.empty() && text.size() < lineLength(wordsPerLine);
    return filledLines(text, wordsPerLine) + (isShort ? 1 : 0);
}

}  // namespace feature
