#pragma once

#include <memory>

#include "engine/ui/Widget.h"

// The planes and trains that cross the city. The layout has one of each, which stay where they are; copies of
// them travel. Whoever shows the city calls bigPlaneUpdate() once a second.
class CityTraffic {
  public:
    // Finds "bg", "plane1", "plane3", "plane4", "main_train1" and "main_train2" below the root.
    explicit CityTraffic(const engine::Node& root);
    void bigPlaneUpdate();

  private:
    // Copies the model and moves the copy across.
    void send(const std::shared_ptr<engine::Widget>& model, float wait, float seconds, float targetX);
    void sendPlane(const std::shared_ptr<engine::Widget>& model, float wait, float seconds);
    void sendTrains(const std::shared_ptr<engine::Widget>& model, int direction);

    std::shared_ptr<engine::Widget> background_, plane1_, plane3_, plane4_, trainRight_, trainLeft_;
    int seconds_ = 0;
};
