#pragma once

#include "jobs/jobs/WorkDoor.h"

// The workplace in another player's company.
class CPrivateEnterWorkLayer : public WorkDoor {
  public:
    using WorkDoor::WorkDoor;
    bool init() override;

  private:
    std::shared_ptr<engine::Node> prospects() override;
    void showCompany();
};
