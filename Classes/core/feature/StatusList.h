#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/ui/Widgets.h"

namespace feature {

// A list of the ways to spend the day at work or at school. The player chooses one by a touch. One that asks
// for a higher level has a button instead, with which the player may buy it. Rows live in the screen's
// layout, so the list is a member of that screen.
class StatusList {
  public:
    struct Row {
        int id = 0;
        std::string name;
        int points = 0;  // of an attribute: what the day costs
        int gain = 0;
        int level = 0;  // that it asks for
    };

    // Fills "list_item" of the screen.
    void fill(const engine::Node& screen, const std::string& rowLayout, const std::vector<Row>& rows,
              int playerLevel, std::function<void(int id)> onQuick);

    int selected() const { return selected_; }  // 0: none
    void clearSelection() { choose(0); }

  private:
    void choose(int id);

    int selected_ = 0;
    std::vector<std::weak_ptr<engine::ImageView>> backgrounds_;  // of the rows that can be chosen
};

}  // namespace feature
