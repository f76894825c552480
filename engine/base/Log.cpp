/*
 * Formats log lines in the manner of printf and keeps them in one list for the whole program until
 * takeLog() collects them.
 */
#include "engine/base/Log.h"

#include <cstdarg>
#include <cstdio>

#include "engine/base/Recent.h"

namespace engine {

namespace {

// Created on first use, so a static object's constructor may log too.
Recent<std::string>& lines() {
    static Recent<std::string> recent;
    return recent;
}

}  // namespace

void log(const char* format, ...) {
    va_list arguments, again;
    va_start(arguments, format);
    va_copy(again, arguments);
    // This pass only measures, but it uses up `arguments`, hence the copy for the second. A
    // negative length, which means an error, gives an empty line.
    const int length = std::vsnprintf(nullptr, 0, format, arguments);
    std::string line(length > 0 ? length : 0, '\0');
    std::vsnprintf(line.data(), line.size() + 1, format, again);
    va_end(again);
    va_end(arguments);

    lines().add(std::move(line));
}

void assertion(const std::string& message) {
    log("%s", message.c_str());
}

std::vector<std::string> takeLog() {
    return lines().take();
}

}  // namespace engine
