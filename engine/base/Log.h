#pragma once

#include <string>
#include <vector>

namespace engine {

// Writes one line to the log. Texts from outside are arguments, never the format. Safe from every thread.
[[gnu::format(printf, 1, 2)]] void log(const char* format, ...);

// A programming or data mistake that the caller survives: a log line, never an end of the program.
void assertion(const std::string& message);

// The log lines since the last call (the newest 10,000 at most).
std::vector<std::string> takeLog();

}  // namespace engine
