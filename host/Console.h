#pragma once

#include <istream>
#include <ostream>

#include "host/Interpreter.h"

namespace host {

// Reads commands and writes their answers.
class Console {
  public:
    enum class Style {
        Text,   // for reading along
        Json,   // one object a line
        Prompt  // for playing: shows the screen after each command
    };
    Console(Interpreter& interpreter, Style style, std::ostream& out)
        : interpreter_(interpreter), style_(style), out_(out) {}

    // Until "quit", the end of the input or that of the output. Returns how many commands there were.
    int run(std::istream& input);

  private:
    void answer(const std::string& line);
    void showScreen();

    Interpreter& interpreter_;
    Style style_;
    std::ostream& out_;
};

}  // namespace host
