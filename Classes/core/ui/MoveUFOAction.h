#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/Layer.h"

// Flies a node across a screen again and again: every three seconds from a random start over the middle to a
// random end. It is added to the screen, whose time it uses.
class MoveUFOAction : public engine::Node {
  public:
    void showUFOMove(std::shared_ptr<engine::Node> ship, engine::Point middle,
                     std::vector<engine::Point> starts, std::vector<engine::Point> ends);

  private:
    void ufoUpdate();

    std::shared_ptr<engine::Node> ship_;
    engine::Point middle_;
    std::vector<engine::Point> starts_, ends_;
};

// Which ships decorate an entrance: one that passes by, or the player's own as well, which waits outside the
// screen.
enum class Ships { Passing, Both };

// Adds the ships right behind a widget of the screen's layout; without one, over the layout.
void addShips(engine::Layer& screen, Ships which, std::string_view behind = {});
