#include "engine/base/Log.h"

#include <atomic>
#include <cstdarg>
#include <cstdio>

#include "engine/base/Recent.h"

namespace engine {

namespace {

std::atomic<bool> echoes = false;

Recent<std::string>& lines() {
    static Recent<std::string> recent;
    return recent;
}

}  // namespace

void log(const char* format, ...) {
    va_list arguments, again;
    va_start(arguments, format);
    va_copy(again, arguments);
    const int length = std::vsnprintf(nullptr, 0, format, arguments);
    std::string line(length > 0 ? length : 0, '\0');
    std::vsnprintf(line.data(), line.size() + 1, format, again);
    va_end(again);
    va_end(arguments);

    if (echoes) std::fprintf(stderr, "%s\n", line.c_str());
    lines().add(std::move(line));
}

void assertion(const std::string& message) {
    log("%s", message.c_str());
}

std::vector<std::string> takeLog() {
    return lines().take();
}

void echoLog(bool on) {
    echoes = on;
}

}  // namespace engine
