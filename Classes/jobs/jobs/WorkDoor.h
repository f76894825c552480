#pragma once

#include "core/ui/DoorLayer.h"

// The player's place of work: begins the day's work and shows the career. The skill type is that of the job.
class WorkDoor : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;

  protected:
    // The back button shows the company's entrance again.
    bool init(const std::string& layout, int entranceNote);
    void onClickLeftButton() override { notify(entranceNote_); }
    int skillType_ = 0;

  private:
    virtual std::shared_ptr<engine::Node> prospects() = 0;
    void workNowEventCallBack();

    int entranceNote_ = 0;
};
