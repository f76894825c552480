/*
 * Lets the squad fight one boss, one member at a time. init() shows a panel for each member, and
 * whoever has not fought yet can be dragged to another place. The button scouts the enemy,
 * requireBattle() asks for a fight in the name of the member at fighter_, and battleOver() opens
 * the map, leaves, or moves fighter_ on. members_ and places_ share one index, so the same number
 * means a member and his panel.
 */
#include "combat/duplicate/CDuplicateChallengeLeaderLayer.h"

#include <utility>

#include "combat/duplicate/DuplicateModuleFacde.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"

bool CDuplicateChallengeLeaderLayer::init() {
    if (!Screen::init() || !load("DuplicateMinBossChallenge.json")) return false;
    // A copy, so dragging changes the order here and not in the run, and dismissing a loser from
    // the run does not shift the indexes.
    members_ = run_->squad;
    showBoss();
    for (int place = 0; place < static_cast<int>(members_.size()); ++place) {
        const std::string number = std::to_string(place + 1);
        const auto panel = find<engine::Widget>("userImgBg" + number);
        if (!panel) return false;
        panel->visible = true;
        feature::setText(panel.get(), "numberLable", number);
        places_.push_back(panel);
        showMember(place);
        const auto picture = panel->find<engine::ImageView>("userImg");
        addPlace(picture, picture);
    }
    onTap("beginBattle", [this] { confirmChallengeEvent(); });
    return true;
}

void CDuplicateChallengeLeaderLayer::showBoss() {
    if (run_->stage == SmallBoss) {
        feature::setText(this, "bossName", enemyName(run_->task.id, SmallBoss + 1));
        feature::fillText(this, "bossInfo", run_->boss.name);
    } else if (run_->stage == BigBoss) {
        feature::setText(this, "bossName", run_->boss.name);
        feature::setText(this, "bossInfo", run_->boss.info);
    }
}

void CDuplicateChallengeLeaderLayer::showMember(int place) {
    const engine::Widget* panel = places_[place].get();
    const SquadMember& member = members_[place];
    feature::setText(panel, "nameLable", member.name);
    feature::fillText(panel, "leavelLable", member.armorLevel);
    if (const auto image = panel->find<engine::ImageView>("userImg")) {
        image->loadFrame(member.avatar);
        image->visible = true;
    }
}

void CDuplicateChallengeLeaderLayer::dropped(int source, int target) {
    // Places below fighter_ keep their order because their pictures may carry the mark of a loss.
    // With fighter_ at 1, a drop on 0 is ignored and a drop on 2 swaps.
    if (target < fighter_) return;
    std::swap(members_[source], members_[target]);
    showMember(source);
    showMember(target);
}

std::string CDuplicateChallengeLeaderLayer::fighterName() const {
    return fighter_ < static_cast<int>(members_.size()) ? members_[fighter_].name : "";
}

void CDuplicateChallengeLeaderLayer::confirmChallengeEvent() {
    // Nobody is left to send once fighter_ has passed the last member, so the button leaves
    // instead.
    if (fighter_ >= static_cast<int>(members_.size())) {
        leave();
        return;
    }
    if (const auto button = find<engine::Button>("beginBattle")) button->setTouchable(false);
    scoutEnemy(run_->task.id);
}

void CDuplicateChallengeLeaderLayer::requireBattle() {
    requestFight(fighterName());
}

void CDuplicateChallengeLeaderLayer::battleOver(const PatrolFight& result) {
    if (const auto button = find<engine::Button>("beginBattle")) button->setTouchable(true);
    const std::string name = fighterName();
    // Status 0 wins whoever is named; status 1 wins only if the winner is the current fighter.
    const bool won = result.fight.status == 0 || (result.fight.status == 1 && result.fight.winner == name);
    if (won && run_->stage <= BigBoss) {
        notify(DuplicateNote::ShowMap, &result);
        return;
    }
    const auto player = DataSource::getInstance().getPlayer();
    // A win past BigBoss ends here, and so does a loss of the player himself, even with friends
    // still waiting.
    if (won || !player || player->name == name) {
        leave();
        return;
    }
    // The name was read before this step, as fighterName() now gives the next member.
    markLost(fighter_++);
    run_->dismiss(name);
}

void CDuplicateChallengeLeaderLayer::markLost(int place) {
    const auto image = places_[place]->find<engine::ImageView>("userImg");
    if (!image) return;
    const auto mark = std::make_shared<engine::ImageView>("duplicate_fail_tag.png");
    mark->setPosition({image->size().width / 2, image->size().height / 2});
    image->addChild(mark);
}
