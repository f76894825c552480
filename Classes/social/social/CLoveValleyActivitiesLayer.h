#pragma once

#include "core/ui/DoorLayer.h"
#include "social/social/CSocialModuleFacade.h"

class CNpc;

namespace proto {
class SocialIntercourseResponseData;
}

// A place of the love valley, with two things to do there.
class CLoveValleyActivitiesLayer : public DoorLayer {
  public:
    CLoveValleyActivitiesLayer(std::weak_ptr<feature::ScreenMediator> mediator, const ValleyChoice& choice);
    bool init() override;
    void displayProcessing(const proto::SocialIntercourseResponseData& result);

  private:
    void onClickLeftButton() override;
    void showPlace();
    void showNpc();
    void intercourseRequest(int event);
    bool selectActiveJudge(int event);

    const std::shared_ptr<CNpc> npc_;
    const int place_;
};
