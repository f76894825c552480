/*
 * Reads the command line into a set of options, or says what is wrong with it. Flags stand alone,
 * while the other options take the argument after them as their value. Reading stops at the first
 * error, and later options override earlier ones of the same name.
 */
#include "host/Options.h"

#include <cstdio>

namespace host {

const char* const Usage =
    "./run [--json] [--frame 1280x720] [--server http://127.0.0.1:PORT] [--data DIR] [--script FILE]\n"
    "\n"
    "  --json          one JSON object a line for each command\n"
    "  --frame WxH     the phone's screen in pixels\n"
    "  --server URL    the game server; without it a development server is started\n"
    "  --data DIR      the phone's writable folder; without it a fresh one that is removed at the end\n"
    "  --script FILE   reads the commands from a file\n"
    "\n"
    "Commands come from the script or standard input, which is read to its end; \"help\" lists them. When "
    "the input is closed or holds none, a short tour is played, though not with --json.\n";

namespace {

std::optional<engine::Size> parseFrame(const std::string& text) {
    constexpr int Largest = 10'000;
    int width = 0, height = 0;
    char rest = 0;
    // The result must be exactly 2: "1280x720" fills both numbers, "1280x" only one, and
    // "1280x720p" also fills the character, giving 3. At most five characters are read for a
    // number, which keeps it within an int.
    if (std::sscanf(text.c_str(), "%5dx%5d%c", &width, &height, &rest) != 2) return {};
    if (width < 1 || height < 1 || width > Largest || height > Largest) return {};
    return engine::Size{static_cast<float>(width), static_cast<float>(height)};
}

}  // namespace

// The caller passes in an empty error: text already in it would make the first option with a value
// fail.
std::optional<Options> parseOptions(int count, const char* const* arguments, std::string& error) {
    Options options;
    for (int i = 1; i < count; i++) {
        const std::string name = arguments[i];
        if (name == "--json") {
            options.json = true;
            continue;
        }
        if (name == "--help" || name == "-h") {
            options.help = true;
            continue;
        }
        std::string value = i + 1 < count ? arguments[i + 1] : "";
        if (value.starts_with("--")) value.clear();  // the next option: this one's value was forgotten
        // Slashes at the end are removed before the check, so a value of only a scheme and slashes
        // is refused.
        if (name == "--server") {
            while (value.ends_with('/')) value.pop_back();
            options.server = value;
            if (!value.starts_with("http://") && !value.starts_with("https://"))
                error = "--server needs an http address";
        } else if (name == "--data") {
            options.dataFolder = value;
        } else if (name == "--script") {
            options.script = value;
        } else if (name == "--frame") {
            const auto frame = parseFrame(value);
            if (frame)
                options.frame = *frame;
            else
                error = "--frame needs a size such as 1280x720";
        } else {
            error = "There is no option \"" + name + "\"";
        }
        // A more exact message from above is kept; this one covers a missing folder or script.
        if (error.empty() && value.empty()) error = name + " needs a value";
        if (!error.empty()) return {};
        // Steps over the value just used; flags have continued before this point.
        i++;
    }
    return options;
}

}  // namespace host
