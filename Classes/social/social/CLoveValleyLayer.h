#pragma once

#include "core/ui/DoorLayer.h"

class CNpc;
namespace proto {
class NoSocialIntercourseResponseData;
}

// The map of the places where the player can take an NPC out.
class CLoveValleyLayer : public DoorLayer {
  public:
    CLoveValleyLayer(std::weak_ptr<feature::ScreenMediator> mediator, const std::string& npcId);
    bool init() override;
    void showRefuseSocialView(const proto::NoSocialIntercourseResponseData& reply);

  private:
    void onClickLeftButton() override;
    void openPlace(int place);
    const std::shared_ptr<CNpc> npc_;
};
