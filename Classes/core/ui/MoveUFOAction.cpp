#include "core/ui/MoveUFOAction.h"

#include <cstdlib>

#include "core/constants/Res.h"
#include "engine/scene/Sprite.h"

namespace {

engine::Point anyOf(const std::vector<engine::Point>& points) {
    return points[static_cast<std::size_t>(lrand48()) % points.size()];
}

}  // namespace

void MoveUFOAction::showUFOMove(std::shared_ptr<engine::Node> ship, engine::Point middle,
                                std::vector<engine::Point> starts, std::vector<engine::Point> ends) {
    if (!ship || starts.empty() || ends.empty()) return;
    ship_ = std::move(ship);
    middle_ = middle;
    starts_ = std::move(starts);
    ends_ = std::move(ends);
    every("fly", 3, [this] { ufoUpdate(); });
}

void MoveUFOAction::ufoUpdate() {
    constexpr engine::Point Lower{0, -30};
    ship_->setPosition(anyOf(starts_) + Lower);
    const engine::Point end = anyOf(ends_) + Lower;
    ship_->run(engine::sequence({engine::moveTo(1, middle_ + Lower), engine::moveTo(1, end)}));
}

void addShips(engine::Layer& screen, Ships which, std::string_view behind) {
    const auto [width, height] = screen.size();
    const engine::Point highRight{width + 250, height * 0.25f}, highLeft{-250, height * 0.25f};
    const engine::Point lowRight{width + 250, height * 0.125f}, lowLeft{-250, height * 0.125f};
    const std::vector<engine::Point> starts{highRight, lowLeft};

    const auto cover = behind.empty() ? nullptr : screen.find(behind);
    engine::Node& parent = cover ? *cover->parent() : screen;
    const int z = cover ? cover->zOrder() - 1 : 1;
    const auto addShip = [&](const char* frame, engine::Point position) {
        const auto ship = std::make_shared<engine::Sprite>(frame);
        ship->setPosition(position);
        parent.addChild(ship, z);
        return ship;
    };

    if (which == Ships::Both) addShip(Res::MY_SPACESHIP, highRight);
    const auto mover = engine::create<MoveUFOAction>();
    screen.addChild(mover);
    mover->showUFOMove(addShip(Res::SPACESHIP, anyOf(starts)), {width * 0.5f, height / 6}, starts,
                       {highLeft, lowRight});
}
