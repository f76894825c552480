#include "core/feature/TextLines.h"

#include <algorithm>

#include "core/data/LanguageManager.h"

namespace feature {

int linesFor(const std::string& text, int wordsPerLine) {
    const std::size_t line = wordsPerLine * LanguageManager::getInstance().getValue("SYMBOL_NEWS").size();
    if (line == 0) return 1;
    const std::size_t full = std::max<std::size_t>(text.size() / line, 1);
    return static_cast<int>(full + (text.size() % line ? 1 : 0));
}

}  // namespace feature
