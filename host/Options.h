#pragma once

#include <optional>
#include <string>

#include "engine/base/Geometry.h"

namespace host {

struct Options {
    bool json = false;
    bool help = false;
    engine::Size frame{1280, 720};
    std::string server;      // base of all its addresses; empty: one of our own
    std::string dataFolder;  // empty: a fresh one, removed at the end
    std::string script;      // empty: standard input
};

extern const char* const Usage;

// None when the command line is wrong; the error says how.
std::optional<Options> parseOptions(int count, const char* const* arguments, std::string& error);

}  // namespace host
