#pragma once

#include <json/json.h>

#include <string>
#include <vector>

#include "host/driver/Game.h"

namespace host {

// What a command gives back: values for programs, text for people.
struct Result {
    std::string error;  // empty: it worked
    Json::Value values = Json::Value(Json::objectValue);
    std::string text;
};

// Carries out commands, one a line.
class Interpreter {
  public:
    explicit Interpreter(Game& game) : game_(game) {}

    // A blank line or a comment (#) is no command.
    static bool isCommand(const std::string& line);
    Result run(const std::string& line);
    bool isDone() const { return done_; }  // after "quit"

  private:
    struct Command;
    using Arguments = std::vector<std::string>;
    static const std::vector<Command>& commands();

    Result help(const Arguments&);
    Result tick(const Arguments& arguments);
    Result settle(const Arguments& arguments);
    Result tap(const Arguments& arguments);
    Result drag(const Arguments& arguments);
    Result down(const Arguments& arguments);
    Result up(const Arguments&);
    Result text(const Arguments& arguments);
    Result slide(const Arguments& arguments);
    Result tree(const Arguments& arguments);
    Result start(const Arguments& arguments);
    Result pipe(const Arguments& arguments);
    Result post(const Arguments& arguments);
    Result modules(const Arguments&);
    Result calls(const Arguments&);
    Result log(const Arguments&);
    Result sdk(const Arguments& arguments);
    Result seed(const Arguments& arguments);
    Result background(const Arguments&);
    Result foreground(const Arguments&);
    Result quit(const Arguments&);

    Game& game_;
    bool done_ = false;
};

}  // namespace host
