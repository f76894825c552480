/*
 * Tests contact details by scanning the text for a part that fits, so other text around it does
 * not matter. Both tests measure runs of accepted characters with runLength.
 */
#include "shell/setting/ContactRules.h"

#include <algorithm>

namespace {

bool isDigit(char c) {
    return c >= '0' && c <= '9';
}
bool isLetter(char c) {
    return c >= 'a' && c <= 'z';
}

// The length of the run of characters at the front that the test accepts.
template <class Test>
std::size_t runLength(std::string_view text, Test test) {
    return std::find_if_not(text.begin(), text.end(), test) - text.begin();
}

}  // namespace

bool looksLikeEmail(std::string_view text) {
    for (std::size_t at = text.find('@'); at != std::string_view::npos; at = text.find('@', at + 1)) {
        const char before = at > 0 ? text[at - 1] : '\0';
        if (!isDigit(before) && !isLetter(before) && before != '-' && before != '_' && before != '.')
            continue;
        std::string_view domain = text.substr(at + 1);
        const std::size_t length = runLength(domain, [](char c) { return isDigit(c) || isLetter(c); });
        // The length is compared first, because domain[length] would otherwise read past the end.
        if (length == 0 || length == domain.size() || domain[length] != '.') continue;
        if (runLength(domain.substr(length + 1), isLetter) >= 2) return true;
    }
    return false;
}

bool looksLikePhone(std::string_view text) {
    // Tries every starting point. "tel 400-123-4567" fits at the 400, which nine digits or hyphens
    // follow.
    for (; !text.empty(); text.remove_prefix(1)) {
        if (runLength(text, isDigit) >= 7) return true;
        const bool service = text.starts_with("400") || text.starts_with("800");
        if (service && runLength(text.substr(3), [](char c) { return isDigit(c) || c == '-'; }) >= 7)
            return true;
    }
    return false;
}
