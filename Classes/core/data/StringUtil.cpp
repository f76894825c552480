#include "core/data/StringUtil.h"

#include <cstdlib>

std::string StringUtil::getStringValue(int value) {
    return std::to_string(value);
}

int StringUtil::getIntValue(const std::string& text) {
    return static_cast<int>(std::strtol(text.c_str(), nullptr, 10));
}

std::string StringUtil::m_replace(const std::string& text, const std::string& pattern,
                                  const std::string& replacement, int count) {
    if (pattern.empty()) return text;
    std::string result;
    std::size_t position = 0;
    for (int replaced = 0; replaced != count; ++replaced) {
        const auto match = text.find(pattern, position);
        if (match == std::string::npos) break;
        result.append(text, position, match - position).append(replacement);
        position = match + pattern.size();
    }
    return result.append(text, position);
}

std::string StringUtil::convertToStringW(int value) {
    return value >= 100000 ? std::to_string(value / 10000) + "W" : std::to_string(value);
}

std::vector<std::string> StringUtil::splitStr(const std::string& text, const std::string& separator) {
    std::vector<std::string> pieces;
    std::size_t start = 0;
    if (!separator.empty()) {
        for (auto end = text.find(separator); end != std::string::npos; end = text.find(separator, start)) {
            pieces.push_back(text.substr(start, end - start));
            start = end + separator.size();
        }
    }
    pieces.push_back(text.substr(start));
    return pieces;
}

bool StringUtil::is_zh_ch(char) {
    return true;
}

bool StringUtil::less_string(const std::string& first, const std::string& second) {
    return getIntValue(first) < getIntValue(second);
}
