#include "host/Tour.h"

#include <string>
#include <vector>

#include "engine/scene/Director.h"
#include "host/Interpreter.h"
#include "host/driver/Describe.h"

namespace host {
namespace {

struct Step {
    std::string title;
    std::vector<std::string> commands;
    std::vector<std::string> expected;  // paths of what must be on the screen then
};

const std::vector<Step> steps = {
    {"The game starts: an empty scene, with a place for each kind of screen",
     {"settle", "tree"},
     {"main_view", "overlay"}},
};

}  // namespace

bool playTour(Game& game, std::ostream& out) {
    Interpreter interpreter(game);
    for (const auto& step : steps) {
        out << "== " << step.title << std::endl;
        for (const auto& command : step.commands) {
            out << "> " << command << std::endl;
            const Result result = interpreter.run(command);
            out << result.text << result.error << std::endl;
            if (!result.error.empty()) return false;
        }
        if (const auto scene = engine::Director::instance().scene()) out << describeScreen(*scene);
        for (const auto& path : step.expected) {
            if (const auto [node, error] = game.find(path); !node) {
                out << error << std::endl;
                return false;
            }
        }
    }
    out << "That was the tour. Play on with ./run in a terminal, or give it commands: ./run --help"
        << std::endl;
    return true;
}

}  // namespace host
