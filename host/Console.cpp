/*
 * Drives a session of commands: lines come from a stream, go through the interpreter one at a
 * time, and the answers are written in the chosen style. In the prompt style the game is also
 * settled and its screen shown between commands, so that a person sees the effect of what they
 * did. The loop keeps no state of the game itself; it stops when the interpreter is done or either
 * stream fails.
 */
#include "host/Console.h"

#include "engine/scene/Director.h"
#include "engine/sdk/CVXGameSdk.h"
#include "host/driver/Describe.h"

namespace host {
namespace {

// Counted in bytes, 65536 of them. A longer line is answered with an error instead of being run,
// and its echo is cut to this length.
constexpr std::size_t LongestLine = 64 * 1024;

void writeJson(const Result& result, std::ostream& out) {
    Json::Value values = result.values;
    values["ok"] = result.error.empty();
    if (!result.error.empty()) values["error"] = result.error;
    Json::StreamWriterBuilder builder;
    builder["indentation"] = "";
    // The empty indentation keeps the object on one line, and endl flushes it so that a waiting
    // program gets the answer at once.
    out << Json::writeString(builder, values) << std::endl;
}

}  // namespace

int Console::run(std::istream& input) {
    if (style_ == Style::Prompt) {
        out_ << "\"tap\" what stands in brackets. \"tick 17\" lets 17 seconds pass, for what takes its time. "
                "\"help\" shows the other commands.\n";
        interpreter_.run("settle");
        showScreen();
    }
    int count = 0;
    std::string line;
    while (!interpreter_.isDone() && out_) {
        if (style_ == Style::Prompt) out_ << "> " << std::flush;
        if (!std::getline(input, line)) break;
        // getline leaves the carriage return of a CRLF line ending, which would otherwise become
        // part of the last word.
        if (line.ends_with('\r')) line.pop_back();
        if (!Interpreter::isCommand(line)) continue;
        // Counts commands that fail, too; only blank lines and comments are left out.
        count++;
        answer(line);
    }
    return count;
}

void Console::answer(const std::string& line) {
    Result result;
    if (line.size() > LongestLine)
        result.error = "The line is too long";
    else
        result = interpreter_.run(line);
    if (style_ == Style::Json) return writeJson(result, out_);
    if (style_ == Style::Text) out_ << "> " << line.substr(0, LongestLine) << "\n";
    out_ << (result.error.empty() ? result.text : result.error + "\n") << std::flush;
    if (style_ != Style::Prompt || interpreter_.isDone()) return;
    // What a person did has its effect; only these leave the time to them.
    if (!line.starts_with("tick") && !line.starts_with("down")) interpreter_.run("settle");
    showScreen();
}

void Console::showScreen() {
    // Asks the director anew at each call, because the scene may be another one after settling.
    const auto describe = [] {
        const auto scene = engine::Director::instance().scene();
        return scene ? describeScreen(*scene) : "";
    };
    std::string screen = describe();
    if (screen.empty()) {  // the next one waits for the server
        interpreter_.run("settle");
        screen = describe();
    }
    out_ << screen;
    // The channel's page lies over the game and is none of its screens.
    if (vxgamesdk::CVXGameSdk::Script::loginPageOpen())
        out_ << "The channel asks who you are. Any name will do: sdk login 0 NAME\n";
    out_ << std::flush;
}

}  // namespace host
