#pragma once

#include "engine/scene/Action.h"

// Runs a movement and turns the node along it, as fish turn on their curves. Movements to the left and to the
// right along the same line have the same angle.
class QVRotateWithAction : public engine::Action {
  public:
    static engine::ActionPtr create(engine::ActionPtr movement);
    explicit QVRotateWithAction(engine::ActionPtr movement) : movement_(std::move(movement)) {}

    void start(engine::Node& target) override { movement_->start(target); }
    float step(engine::Node& target, float seconds) override;
    bool isDone() const override { return movement_->isDone(); }
    void stop() override { movement_->stop(); }
    float duration() const override { return movement_->duration(); }
    engine::ActionPtr clone() const override { return create(movement_->clone()); }

  private:
    engine::ActionPtr movement_;
};
