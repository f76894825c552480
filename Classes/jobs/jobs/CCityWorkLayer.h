#pragma once

#include "jobs/jobs/WorkDoor.h"

// The workplace in a city enterprise.
class CCityWorkLayer : public WorkDoor {
  public:
    using WorkDoor::WorkDoor;
    bool init() override;

  private:
    std::shared_ptr<engine::Node> prospects() override;
};
