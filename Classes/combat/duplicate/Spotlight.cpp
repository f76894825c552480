/*
 * Lays a dark sheet over the ground and keeps a light on the searching ship. addSpotlight puts
 * sheet and ship in place, and turnOn and turnOff show or hide both together and start or stop the
 * timer that moves the light. drawFlight stands apart and draws a random curve for the ship.
 */
#include "combat/duplicate/Spotlight.h"

#include <cstdlib>

#include "core/platform/ResolutionAdapter.h"

bool Spotlight::init() {
    constexpr int Darkness = 204;
    const ResolutionAdapter& screen = ResolutionAdapter::getInstance();
    setSize({screen.rightX, screen.topY});
    setPosition(screen.center());
    color = {0, 0, 0};
    opacity = Darkness;
    light_ = std::make_shared<engine::Sprite>("duplicate_move_light_bg.png");
    addChild(light_);
    return true;
}

void Spotlight::turnOn() {
    visible = ship_->visible = true;
    // The ship is moved from elsewhere, so the light looks up its place 50 times a second.
    every("follow", 0.02f, [this] { updateLightMove(); });
}

void Spotlight::turnOff() {
    visible = ship_->visible = false;
    cancelTimer("follow");
}

void Spotlight::updateLightMove() {
    constexpr float Beyond = 100;
    const engine::Size ship = ship_->size();
    light_->setSize({ship.width + Beyond, ship.height + Beyond});
    // Ship and light hang under different parents, so the position goes through world coordinates
    // into the sheet's own.
    light_->setPosition(toLocal(ship_->parent()->toWorld(ship_->position())));
}

std::shared_ptr<Spotlight> addSpotlight(engine::Node& screen, engine::Node& ground,
                                        const std::shared_ptr<engine::Node>& ship) {
    const auto spotlight = engine::create<Spotlight>(ship);
    ground.addChild(spotlight, 90);
    screen.addChild(ship, 97);
    return spotlight;
}

SearchFlight drawFlight(engine::Size ship) {
    // Gives a centre that keeps the whole ship inside the room. The chance part runs from 0 to 1
    // in hundredths, so a ship of 100 in a room of 1000 gets 50 to 950.
    const auto draw = [](float shipSize, float room) {
        return shipSize / 2 + (room - shipSize) * static_cast<float>(lrand48() % 101) / 100;
    };
    const ResolutionAdapter& screen = ResolutionAdapter::getInstance();
    const float width = screen.rightX, height = screen.topY;
    // One after the other, as arguments have no order.
    SearchFlight flight;
    flight.control1.x = draw(ship.width, width);
    flight.control1.y = draw(ship.height, height);
    flight.control2.x = draw(ship.width, width);
    flight.control2.y = draw(ship.height, height / 2);
    // Whole seconds, from 3 to 7.
    flight.seconds = static_cast<float>(3 + lrand48() % 5);
    return flight;
}
