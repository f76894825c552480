/*
 * Turns a line of text into a call on the game and its outcome into a result for programs and
 * people. The line is cut into a name and arguments, the name is looked up in a table, and the
 * number of arguments is checked before the handler runs. Handlers then convert the words to
 * numbers where needed and pass them to the game, the application or the SDK. Errors travel as
 * text in the result. The phone calls recorded by the engine are shared between commands, so they
 * are cleared before a command that acts on the game.
 */
#include "host/Interpreter.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdlib>
#include <optional>
#include <set>
#include <sstream>

#include "core/modules/ModuleId.h"
#include "engine/base/Log.h"
#include "engine/scene/Director.h"
#include "engine/sdk/CVXGameSdk.h"
#include "engine/services/Application.h"
#include "engine/services/Recorder.h"
#include "host/driver/Describe.h"

namespace host {

// A row of the command table. The bounds are inclusive and count the words after the name; run
// checks them, so a handler may index up to its least number of arguments without a test of its
// own.
struct Interpreter::Command {
    std::string name;
    std::string
        arguments;  // as a person reads them; a last one in capitals with "..." takes the rest of the line
    std::size_t least, most;
    Result (Interpreter::*run)(const Arguments&);
    std::string does;

    // The dots in the usage text also steer the parsing: changing them in the table changes how
    // the line is split.
    bool takesRest() const { return arguments.ends_with("..."); }
    std::string usage() const { return arguments.empty() ? name : name + " " + arguments; }
};

// The table is built at the first call and shared from then on. Its order is the order in which
// help lists the commands. A new command needs a row here and a handler with the common signature.
const std::vector<Interpreter::Command>& Interpreter::commands() {
    using I = Interpreter;
    static const std::vector<Command> table = {
        {"tick", "SECONDS", 1, 1, &I::tick, "runs frames of 1/60 s"},
        {"settle", "[SECONDS]", 0, 1, &I::settle, "runs frames until the server has answered all"},
        {"tap", "PATH", 1, 1, &I::tap, "touches a widget"},
        {"drag", "PATH TO", 2, 2, &I::drag, "touches a widget and moves the finger to another, or to x,y"},
        {"down", "PATH", 1, 1, &I::down, "puts the finger down"},
        {"up", "", 0, 0, &I::up, "lifts the finger"},
        {"text", "PATH WORDS...", 1, 2, &I::text, "types into a field"},
        {"slide", "PATH PERCENT", 2, 2, &I::slide, "moves a slider"},
        {"tree", "[PATH]", 0, 1, &I::tree, "shows what is on the scene"},
        {"start", "MODULE [TYPE]", 1, 2, &I::start, "starts a module"},
        {"pipe", "ID [TYPE]", 1, 2, &I::pipe, "sends a message to the modules"},
        {"post", "NAME", 1, 1, &I::post, "posts a notification"},
        {"modules", "", 0, 0, &I::modules, "shows the module stack and the cores alive"},
        {"calls", "", 0, 0, &I::calls, "shows what the phone was asked for by the last command, and since"},
        {"log", "", 0, 0, &I::log, "shows the log lines since the last time"},
        {"sdk", "login CODE SESSION", 3, 3, &I::sdk,
         "answers the channel's login page; code 0 lets the player in"},
        {"seed", "N", 1, 1, &I::seed, "seeds the random numbers"},
        {"background", "", 0, 0, &I::background, "puts the game into the background"},
        {"foreground", "", 0, 0, &I::foreground, "brings it back"},
        {"help", "", 0, 0, &I::help, "shows the commands"},
        {"quit", "", 0, 0, &I::quit, "ends the game"}};
    return table;
}

namespace {

Result failure(const std::string& error) {
    Result result;
    result.error = error;
    return result;
}

// The outcome's text has two meanings: the reason when the touch failed, otherwise the widget that
// was touched. A success without text gives an empty result that still counts as worked.
Result touchResult(const Outcome& outcome) {
    if (!outcome.ok) return failure(outcome.text);
    Result result;
    if (!outcome.text.empty()) {
        result.values["widget"] = outcome.text;
        result.text = "Touched " + outcome.text + "\n";
    }
    return result;
}

// Accepts a text only when the number uses up all of it: "12" gives 12, while "12x", " 12", "+12"
// and an empty text give none. A number too large for the type gives none as well.
template <class Number>
std::optional<Number> parse(const std::string& text) {
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (text.empty() || error != std::errc() || end != text.data() + text.size()) return {};
    return number;
}

std::optional<float> parseSeconds(const std::string& text) {
    constexpr float Longest = 24 * 60 * 60;
    const auto seconds = parse<float>(text);
    // The range is above 0 and up to 86400 seconds. from_chars also reads "nan" and "inf", and
    // both fail these comparisons.
    return seconds && *seconds > 0 && *seconds <= Longest ? seconds : std::nullopt;
}

// Words between blanks; quotes keep blanks together. With `rest`, the second argument is all that follows the
// first. None when a quote doesn't end.
std::optional<std::vector<std::string>> split(const std::string& line, bool rest) {
    std::vector<std::string> words;
    std::size_t at = 0;
    while ((at = line.find_first_not_of(" \t", at)) != std::string::npos) {
        // The first word is already taken, so the remainder is kept as typed, with its blanks and
        // quotes: " nickname_input Ann Lee" becomes "nickname_input" and "Ann Lee".
        if (rest && words.size() == 1) {
            words.push_back(line.substr(at));
            break;
        }
        const bool quoted = line[at] == '"';
        if (quoted) at++;
        // A quoted word ends at the next quote and may hold blanks or be empty; a plain one ends
        // at the next blank or tab.
        const auto end = line.find_first_of(quoted ? "\"" : " \t", at);
        if (quoted && end == std::string::npos) return {};
        words.push_back(line.substr(at, end - at));
        // Must leave here at the last plain word: npos + 1 is 0, and the search would start again
        // from the beginning of the line.
        if (end == std::string::npos) break;
        at = end + 1;
    }
    return words;
}

// Such a command is not what made the game call the phone: time only brings what the one before began.
bool leavesTheGameAlone(const std::string& command) {
    static const std::set<std::string> names = {"tick", "settle", "tree", "modules", "calls", "log", "help"};
    return names.contains(command);
}

// A list of texts as values under `key`, and as lines.
Result lines(const char* key, const std::vector<std::string>& texts) {
    Result result;
    result.values[key] = Json::Value(Json::arrayValue);
    for (const auto& text : texts) {
        result.values[key].append(text);
        result.text += text + "\n";
    }
    return result;
}

}  // namespace

// Callers can use this to skip lines beforehand; run itself would answer a blank line or a comment
// with an unknown command.
bool Interpreter::isCommand(const std::string& line) {
    const auto start = line.find_first_not_of(" \t");
    return start != std::string::npos && line[start] != '#';
}

Result Interpreter::run(const std::string& line) {
    // min turns npos into the line's length, so that a line without a name or without arguments
    // gives empty pieces instead of a substr beyond the end. For " tap a" the start is 1, the end
    // is 4 and the name is "tap".
    const auto start = std::min(line.find_first_not_of(" \t"), line.size());
    const auto end = std::min(line.find_first_of(" \t", start), line.size());
    const std::string name = line.substr(start, end - start);
    const auto& table = commands();
    const auto command =
        std::find_if(table.begin(), table.end(), [&](const auto& c) { return c.name == name; });
    if (command == table.end()) return failure("There is no command \"" + name + "\"; \"help\" lists them");
    // The command has to be known before splitting, since it decides whether the last argument
    // takes the rest of the line.
    const auto arguments = split(line.substr(end), command->takesRest());
    if (!arguments) return failure("A quote is not closed");
    if (arguments->size() < command->least || arguments->size() > command->most)
        return failure("Usage: " + command->usage());
    // Once the game has ended, one can still leave or read what was recorded; the other commands
    // are refused before they reach it.
    if (game_.hasEnded() && name != "quit" && name != "log" && name != "calls")
        return failure("The game has ended");
    // Drops the calls recorded so far, so that "calls" later shows those since this command. The
    // check of the arguments comes first: a line refused for its form leaves the record as it was.
    if (!leavesTheGameAlone(name)) engine::takeCalls();
    return (this->*command->run)(*arguments);
}

Result Interpreter::help(const Arguments&) {
    std::vector<std::string> texts;
    for (const auto& command : commands()) {
        std::string usage = command.usage();
        // Pads the usage to 24 characters to line up the descriptions: "tick SECONDS" has 12 and
        // gets 12 blanks. max keeps a longer usage from being cut.
        usage.resize(std::max<std::size_t>(usage.size(), 24), ' ');
        texts.push_back(usage + " " + command.does);
    }
    return lines("commands", texts);
}

Result Interpreter::tick(const Arguments& arguments) {
    const auto seconds = parseSeconds(arguments[0]);
    if (!seconds) return failure("\"" + arguments[0] + "\" is no time in seconds");
    game_.tick(*seconds);
    return {};
}

Result Interpreter::settle(const Arguments& arguments) {
    // Without an argument the limit is 20 seconds. That default has a value, so the error below is
    // reached only when there is an argument to quote.
    const auto seconds = arguments.empty() ? std::optional(20.0F) : parseSeconds(arguments[0]);
    if (!seconds) return failure("\"" + arguments[0] + "\" is no time in seconds");
    const Outcome outcome = game_.settle(*seconds);
    return outcome.ok ? Result() : failure(outcome.text);
}

Result Interpreter::tap(const Arguments& arguments) {
    return touchResult(game_.tap(arguments[0]));
}
Result Interpreter::down(const Arguments& arguments) {
    return touchResult(game_.down(arguments[0]));
}
Result Interpreter::up(const Arguments&) {
    return touchResult(game_.up());
}
Result Interpreter::drag(const Arguments& arguments) {
    return touchResult(game_.drag(arguments[0], arguments[1]));
}

Result Interpreter::text(const Arguments& arguments) {
    // Without words the field is given an empty text.
    return touchResult(game_.type(arguments[0], arguments.size() > 1 ? arguments[1] : ""));
}

Result Interpreter::slide(const Arguments& arguments) {
    // Only the form is checked here; a percentage outside 0 to 100 is passed on to the game.
    const auto percent = parse<int>(arguments[1]);
    if (!percent) return failure("\"" + arguments[1] + "\" is no whole number");
    return touchResult(game_.slide(arguments[0], *percent));
}

Result Interpreter::tree(const Arguments& arguments) {
    // No argument means an empty path. The lookup returns the node together with an error, which
    // is used when the node is null.
    const auto [node, error] = game_.find(arguments.empty() ? "" : arguments[0]);
    if (!node) return failure(error);
    Result result;
    result.values["tree"] = describe(*node);
    result.text = describeAsText(*node);
    return result;
}

Result Interpreter::start(const Arguments& arguments) {
    const auto module = parse<int>(arguments[0]);
    // A missing type counts as 0, which parses, so the message about the type has a second
    // argument to quote.
    const auto type = parse<int>(arguments.size() > 1 ? arguments[1] : "0");
    if (!module || !ModuleId::isValid(*module)) return failure("There is no module \"" + arguments[0] + "\"");
    if (!type) return failure("\"" + arguments[1] + "\" is no whole number");
    game_.start(*module, *type);
    return {};
}

Result Interpreter::pipe(const Arguments& arguments) {
    const auto id = parse<int>(arguments[0]);
    const auto type = parse<int>(arguments.size() > 1 ? arguments[1] : "0");
    if (!id || !type) return failure("A message has a whole number, and so has its type");
    game_.pipe(*id, *type);
    return {};
}

Result Interpreter::post(const Arguments& arguments) {
    game_.post(arguments[0]);
    return {};
}

Result Interpreter::modules(const Arguments&) {
    // lines makes a result with the cores in both forms; the module stack is then added to its
    // values and put in front of its text. With modules 3 and 7 the text begins with "Stack: 3 7",
    // followed by a line for each core.
    Result result = lines("cores", game_.cores());
    result.values["modules"] = Json::Value(Json::arrayValue);
    std::string stack;
    for (const int module : game_.modules()) {
        result.values["modules"].append(module);
        stack += " " + std::to_string(module);
    }
    result.text = "Stack:" + (stack.empty() ? " empty" : stack) + "\n" + result.text;
    return result;
}

Result Interpreter::calls(const Arguments&) {
    std::vector<std::string> texts;
    // Taking the calls is also what clears them elsewhere, so a handler that needs them has to
    // keep the returned list.
    for (const auto& call : engine::takeCalls()) texts.push_back(call.service + ": " + call.text);
    return lines("calls", texts);
}

Result Interpreter::log(const Arguments&) {
    return lines("log", engine::takeLog());
}

Result Interpreter::sdk(const Arguments& arguments) {
    const auto code = parse<int>(arguments[1]);
    // The table guarantees three words but not what they are, so the first is compared here and
    // the code has to be a whole number.
    if (arguments[0] != "login" || !code) return failure("Usage: sdk login CODE SESSION");
    if (!vxgamesdk::CVXGameSdk::Script::login(*code, arguments[2])) return failure("No login page is open");
    return {};
}

Result Interpreter::seed(const Arguments& arguments) {
    const auto number = parse<long>(arguments[0]);
    if (!number) return failure("\"" + arguments[0] + "\" is no whole number");
    // Seeds the C library's generator behind drand48 and its relatives; the same number gives the
    // same sequence again.
    srand48(*number);
    return {};
}

Result Interpreter::background(const Arguments&) {
    // Without a current application the command does nothing and still reports success; foreground
    // does the same.
    if (auto* application = engine::Application::current()) application->didEnterBackground();
    return {};
}

Result Interpreter::foreground(const Arguments&) {
    if (auto* application = engine::Application::current()) application->willEnterForeground();
    return {};
}

Result Interpreter::quit(const Arguments&) {
    // Only sets the flag. The loop that feeds the lines has to ask isDone and stop by itself.
    done_ = true;
    return {};
}

}  // namespace host
