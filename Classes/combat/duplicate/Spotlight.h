#pragma once

#include "engine/scene/Sprite.h"

// Darkens the ground of a patrol, but for a light that goes with the searching ship.
class Spotlight : public engine::Node {
  public:
    explicit Spotlight(std::shared_ptr<engine::Node> ship) : ship_(std::move(ship)) {}
    bool init() override;

    void turnOn();
    void turnOff();

  private:
    void updateLightMove();

    std::shared_ptr<engine::Node> ship_;
    std::shared_ptr<engine::Sprite> light_;
};

// Puts the spotlight over the ground, and the ship above both.
std::shared_ptr<Spotlight> addSpotlight(engine::Node& screen, engine::Node& ground,
                                        const std::shared_ptr<engine::Node>& ship);

// A curve through the screen, drawn by chance, and the time to fly it.
struct SearchFlight {
    engine::Point control1, control2;
    float seconds = 0;
};
SearchFlight drawFlight(engine::Size ship);
