/*
 * Reports a won stage with one row for each result in others_. The button leaves the next step to
 * the callback goOn_, whose answer decides whether the report closes.
 */
#include "combat/duplicate/CDuplicateRoundResultLayer.h"

#include "core/feature/Lists.h"

bool CDuplicateRoundResultLayer::init() {
    if (!Screen::init() || !load("DuplicatecopyChallengeProgress.json")) return false;
    feature::fillText(this, "progressLable", run_->stage);
    // Found once, since the rows all name the same enemy.
    const std::string enemy = enemyName(run_->task.id, run_->stage);
    feature::fillList(*this, "list", "DuplicatecopyChallengeProgressItem.json", others_,
                      [&](engine::Widget& row, const SquadResult& other) {
                          feature::setText(&row, "userName", other.name);
                          feature::setText(&row, "enenmyName", enemy);
                          // Results other than Won keep the layout's picture.
                          const auto image = row.find<engine::ImageView>("userImg");
                          if (image && other.flag == SquadResult::Won)
                              image->loadFrame("duplicate_player_win.png");
                      });
    onTap("continueBtn", [this] {
        if (goOn_()) removeFromParent();
    });
    return true;
}
