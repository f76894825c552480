/*
 * Shows the search of a rescue: two beams sweep to a random target, the ship follows, and the
 * stage of the run decides what it meets. Ordinary enemies are fought here by the whole squad,
 * while the two bosses get their own screens. A won fight leads to a report, whose button starts
 * the next search or leaves after the last boss. A fight result given at construction makes the
 * screen begin with that report.
 */
#include "combat/duplicate/CDuplicateSpaceMoveLayer.h"

#include <cstdlib>

#include "combat/duplicate/CDuplicateRoundResultLayer.h"
#include "combat/duplicate/DuplicateModuleFacde.h"
#include "combat/duplicate/Spotlight.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/platform/ResolutionAdapter.h"

using engine::Point;

namespace {

constexpr int AboveTheDark = 96;

// Gives whole numbers from 0 to limit - 1; the limit must be positive, as zero would divide by
// zero.
float drawUpTo(int limit) {
    return static_cast<float>(lrand48() % limit);
}

// Beyond the left or right edge of the screen.
Point drawStart() {
    // With rightX at 1000, x falls in 1100 to 1299 or -299 to -100, and y in 1100 to 1299.
    const float edge = ResolutionAdapter::getInstance().rightX;
    const bool right = lrand48() % 2 == 0;
    const float x = right ? 100 + edge + drawUpTo(200) : -100 - drawUpTo(200);
    return {x, 100 + edge + drawUpTo(200)};
}

Point drawTarget() {
    // Sign and size are drawn separately, so each axis moves -99 to 99 from the center.
    const auto offset = [] {
        const bool positive = lrand48() % 2 == 0;
        return positive ? drawUpTo(100) : -drawUpTo(100);
    };
    const float x = offset(), y = offset();
    return ResolutionAdapter::getInstance().center() + Point{x, y};
}

}  // namespace

bool CDuplicateSpaceMoveLayer::init() {
    constexpr int RescueTexts = 2;
    fightDocKey_ = RescueTexts;
    searchName_ = "GLOBALRESCUE";
    const auto ground = Screen::init() ? load("DuplicateGlobalPatrolLayer.json") : nullptr;
    ship_ = ground ? ground->find<engine::Widget>("spaceImg") : nullptr;
    if (!ship_) return false;
    light_ = addSpotlight(*this, *ground, ship_);
    if (won_)
        showReport(*won_);
    else
        beginPatrolMove();
    return true;
}

void CDuplicateSpaceMoveLayer::beginPatrolMove() {
    // The names follow the axis a beam travels along, not the widget: liney_img moves along x.
    const auto beamX = find<engine::Widget>("liney_img"), beamY = find<engine::Widget>("linex_img");
    if (!beamX || !beamY) return;
    feature::setShown(find<engine::Widget>("resultDisplay"), false);
    ship_->setPosition(drawStart());
    light_->turnOn();
    for (const auto& beam : {beamX, beamY}) {
        beam->setAnchor({0, 0});
        beam->setPosition({0, 0});
        beam->setZOrder(AboveTheDark);
    }
    const SearchFlight flight = drawFlight(ship_->size());
    const Point target = drawTarget();
    // Both beams take the same time on one axis each, so they reach the target together. For a
    // target of (500, 300) they end at (500, 0) and (0, 300). Only beamY carries the callback, so
    // it runs once.
    beamX->run(
        engine::bezierTo(flight.seconds, {flight.control1.x, 0}, {flight.control2.x, 0}, {target.x, 0}));
    beamY->run(engine::sequence(
        {engine::bezierTo(flight.seconds, {0, flight.control1.y}, {0, flight.control2.y}, {0, target.y}),
         engine::call([this, target] { displayNearInfo(target); })}));
}

void CDuplicateSpaceMoveLayer::displayNearInfo(Point target) {
    if (const auto box = find<engine::Widget>("resultDisplay")) {
        const auto [width, height] = box->size();
        // Centers the box: 200 by 80 at target (500, 300) is placed at (400, 260).
        box->setPosition(target - Point{width / 2, height / 2});
        box->setZOrder(AboveTheDark + 2);
        feature::setShown(box, true);
    }
    feature::setText(this, "resultContent", run_->task.place());
    // The ship sets out only now, after the beams have found the target, and the meeting waits for
    // its arrival.
    ship_->run(engine::sequence({engine::moveTo(3, target), engine::call([this] { meetEnemy(); })}));
}

void CDuplicateSpaceMoveLayer::meetEnemy() {
    light_->turnOff();
    // Stages below SmallBoss are scouted here; one that is negative or past BigBoss leaves.
    if (run_->stage == SmallBoss)
        notify(DuplicateNote::MeetSmallBoss);
    else if (run_->stage == BigBoss)
        notify(DuplicateNote::MeetBigBoss);
    else if (run_->stage >= 0 && run_->stage < SmallBoss)
        scoutEnemy(run_->task.id);
    else
        leave();
}

void CDuplicateSpaceMoveLayer::requireBattle() {
    std::string fighters;
    // Joins the names with commas and none in front, as in "A,B,C".
    for (const SquadMember& member : run_->squad) fighters += (fighters.empty() ? "" : ",") + member.name;
    requestFight(fighters);
}

void CDuplicateSpaceMoveLayer::battleOver(const PatrolFight& result) {
    // The fallen leave the squad before the result is judged, so the next fight is requested
    // without them.
    for (const SquadResult& other : result.others)
        if (other.flag == SquadResult::Fell) run_->dismiss(other.name);
    const auto player = DataSource::getInstance().getPlayer();
    const bool decided = result.fight.status == 0 || result.fight.status == 1;
    // Unlike on the boss screen, status 0 alone is not enough: the winner must be the player.
    if (player && result.fight.winner == player->name && decided)
        showReport(result);
    else
        leave();
}

void CDuplicateSpaceMoveLayer::showReport(const PatrolFight& won) {
    constexpr int OverTheGround = 100;
    light_->turnOff();
    // The stage is read at the touch. Past BigBoss the screen leaves and false keeps the report
    // from removing itself; otherwise a new flight starts and the report closes.
    const auto goOn = [this] {
        if (run_->stage > BigBoss) {
            leave();
            return false;
        }
        beginPatrolMove();
        return true;
    };
    addChild(engine::create<CDuplicateRoundResultLayer>(run_, won.others, goOn), OverTheGround);
}
