#pragma once

#include "SocialIntercourse.pb.h"
#include "core/feature/Screen.h"

class CNpc;

// How an outing went, with a way back to the love valley or home.
class CSocialResultPanel : public feature::Screen {
  public:
    CSocialResultPanel(std::weak_ptr<feature::ScreenMediator> mediator, std::shared_ptr<CNpc> npc,
                       proto::SocialIntercourseResponseData result)
        : Screen(std::move(mediator)), npc_(std::move(npc)), result_(std::move(result)) {}
    bool init() override;

  private:
    const std::shared_ptr<CNpc> npc_;
    const proto::SocialIntercourseResponseData result_;
};
