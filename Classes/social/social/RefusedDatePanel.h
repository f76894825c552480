#pragma once

#include "SocialIntercourse.pb.h"
#include "core/feature/Screen.h"

class CNpc;

// What an NPC says when the player has turned a date down. A touch leads back to the list of NPCs.
class RefusedDatePanel : public feature::Screen {
  public:
    RefusedDatePanel(std::weak_ptr<feature::ScreenMediator> mediator, std::shared_ptr<const CNpc> npc,
                     proto::NoSocialIntercourseResponseData reply)
        : Screen(std::move(mediator)), npc_(std::move(npc)), reply_(std::move(reply)) {}
    bool init() override;
    void onEnter() override;

  private:
    void showParting();

    const std::shared_ptr<const CNpc> npc_;
    const proto::NoSocialIntercourseResponseData reply_;
};
