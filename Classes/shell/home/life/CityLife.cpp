#include "shell/home/life/CityLife.h"

#include "core/data/ConfigManager.h"
#include "core/data/RandomNumber.h"
#include "core/platform/ResolutionAdapter.h"
#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/ui/Widgets.h"

namespace {

constexpr int SaucerZ = 50;
constexpr float BubbleSeconds = 5;

// The places on the map are labels; the text of each names those that can be reached from it.
std::shared_ptr<engine::Label> place(const engine::Node& map, const std::string& name) {
    return map.findOptional<engine::Label>(name);
}

std::string somethingToSay() {
    const char* tables = lrand48() & 1 ? "data/cityAutoText_%d.json" : "data/cityAutoText_%d_0.json";
    const QVJson table =
        ConfigManager::getInstance().getConfig(engine::formatText(tables, randomBelow(6) + 1));
    const int rows = table.getItemCount();
    return rows > 0 ? table.getSubDictionary(randomBelow(rows) + 1).getItemStringValue("text") : "";
}

}  // namespace

CityLife::CityLife(engine::Node& home)
    : home_(home), traffic_(home), ground_(home.find<engine::Widget>("ivBg")) {
    for (int i = 0; i < 6; ++i)
        if (const auto point = home.find(engine::formatText("ivUfo%d", i)))
            saucerPoints_.push_back(point->position());
    home.every("bigPlaneUpdate", 1, [this] { traffic_.bigPlaneUpdate(); });
}

void CityLife::start() {
    addSmallPeople();
    home_.every("runUFO", 7, [this] { runUFO(); });
    home_.every("addBubble", 2.5f, [this] { addBubble(); });
}

void CityLife::addSmallPeople() {
    std::vector<std::shared_ptr<engine::Label>> places;
    for (int row = 0; row < 5; ++row)
        for (int column = 0; column < 5; ++column)
            if (auto found = place(home_, engine::formatText("Point%d%d", row, column)))
                places.push_back(std::move(found));
    if (places.empty() || !ground_) return;

    for (int count = randomBelow(10) + 10; count > 0; --count) {
        const auto person = SmallPeopleAnimation::createRand();
        const auto& start = places[randomBelow(static_cast<int>(places.size()))];
        person->pointName = start->name;
        person->setPosition(start->position());
        person->delegate = this;
        ground_->addChild(person);
        people_.push_back(person);
        afterMoved(*person);
    }
}

std::vector<std::string> CityLife::split(std::string_view text, char separator) {
    std::vector<std::string> names;
    for (auto end = text.find(separator); end != text.npos && end > 0; end = text.find(separator)) {
        names.emplace_back(text.substr(0, end));
        text.remove_prefix(end + 1);
    }
    if (!text.empty()) names.emplace_back(text);
    return names;
}

void CityLife::afterMoved(SmallPeopleAnimation& person) {
    const auto here = place(home_, person.pointName);
    const auto neighbours = here ? split(here->text(), ',') : std::vector<std::string>();
    if (neighbours.empty()) return;
    for (int attempt = 0; attempt < 5; ++attempt) {
        const std::string& name = neighbours[randomBelow(static_cast<int>(neighbours.size()))];
        if (const auto next = place(home_, name)) {
            person.pointName = name;
            person.setNextPosition(next->position());
            return;
        }
    }
}

void CityLife::addBubble() {
    if (people_.empty()) return;
    int wanted = randomBelow(2) + 1;
    for (int picks = 0; picks < 50 && wanted > 0;) {
        if (randomBelow(10) <= 3) {
            ++picks;
            auto& person = *people_[randomBelow(static_cast<int>(people_.size()))];
            if (person.hasBubble()) continue;
            if (const std::string text = somethingToSay(); !text.empty())
                person.addBubble(text, BubbleSeconds);
        }
        --wanted;
    }
}

void CityLife::runUFO() {
    const auto district = home_.find("sv_land");
    const int points = static_cast<int>(saucerPoints_.size());
    if (!district || !district->visible || points < 2) return;
    const int from = randomBelow(points);
    const int to = (from + 1 + randomBelow(points - 1)) % points;

    const int x = static_cast<int>(ResolutionAdapter::getInstance().centerX);
    const int y = static_cast<int>(ResolutionAdapter::getInstance().centerY);
    const auto near = [&](int side) {
        const int right = side * (randomBelow(x) / 2), up = side * (randomBelow(y) / 2);
        return engine::Point{static_cast<float>(x + right), static_cast<float>(y + up)};
    };
    auto saucer = std::make_shared<engine::ImageView>("landMarkufo.png");
    saucer->setPosition(saucerPoints_[from]);
    home_.addChild(saucer, SaucerZ);
    saucer->run(engine::repeat(engine::rotateBy(2, 90), 10));
    const float seconds = static_cast<float>(randomBelow(4) + 2);
    saucer->run(engine::sequence(
        {engine::bezierTo(seconds, near(1), near(-1), saucerPoints_[to]), engine::removeSelf()}));
}

void CityLife::startBalloons() {
    if (balloonsStarted_) return;
    balloonsStarted_ = true;
    home_.once("runMapAction", 0.1f, [this] { runMapAction(); });
}

void CityLife::runMapAction() {
    struct Balloon {
        const char* name;
        float seconds, drift, bend, rise;
    };
    const float centerY = ResolutionAdapter::getInstance().centerY;
    for (const Balloon& balloon : {Balloon{"map_big_balloon", 18, -2000, 450, 550},
                                   Balloon{"map_small_balloon", 16, 2000, 550, 600}}) {
        const auto widget = home_.find(balloon.name);
        if (!widget) continue;
        const engine::Point start = widget->position();
        const engine::Point bend = start + engine::Point{0, centerY + balloon.bend};
        const engine::Point end = start + engine::Point{balloon.drift, centerY + balloon.rise};
        widget->run(engine::repeatForever(engine::sequence(
            {engine::bezierTo(balloon.seconds, start, bend, end), engine::moveTo(0.01f, start)})));
    }
}
