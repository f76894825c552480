#pragma once

#include "core/ui/DoorLayer.h"

// The entrance of the enterprise where the player works: to work, or to resign.
class CompanyDoor : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;

    // The player has left the job.
    void resignationSuccess();

  protected:
    bool init(const std::string& layout);
    feature::Dialog askToResign();

  private:
    virtual void enterCompany() = 0;
    virtual void resign() = 0;
};

class CWorkCompanyDoorLayer : public CompanyDoor {
  public:
    using CompanyDoor::CompanyDoor;
    bool init() override { return CompanyDoor::init("WorkUIDoor.json"); }

  private:
    void enterCompany() override;
    void resign() override;
};

class CWorkPrivateCompanyDoorLayer : public CompanyDoor {
  public:
    using CompanyDoor::CompanyDoor;
    bool init() override { return CompanyDoor::init("WorkPrivateUIDoor.json"); }

  private:
    void enterCompany() override;
    void resign() override;
};
