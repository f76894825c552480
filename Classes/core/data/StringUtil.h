#pragma once

#include <string>
#include <vector>

struct StringUtil {
    static std::string getStringValue(int value);
    static int getIntValue(const std::string& text);  // the number that the text starts with, or 0

    // Replaces the first `count` places of the pattern, or all with -1.
    static std::string m_replace(const std::string& text, const std::string& pattern,
                                 const std::string& replacement, int count);
    static std::string convertToStringW(int value);  // 123456 as "12W"
    static std::vector<std::string> splitStr(const std::string& text, const std::string& separator);
    static bool is_zh_ch(char character);
    static bool less_string(const std::string& first, const std::string& second);  // by their numbers
};
