#pragma once

#include <string>

#include "core/feature/Screen.h"
#include "shopping/shared/Attributes.h"

// What a visit to a company cost and brought.
struct ConsumeResultInfo {
    // From the answer to a visit, also to one that an advert in the mail led to.
    template <class Reply>
    explicit ConsumeResultInfo(const Reply& reply)
        : gold(reply.gold()), credit(reply.credit()), gains(gainsOf(reply.effectattr())) {
        if constexpr (requires { reply.event(); }) metCharacter = reply.event().npc().name();
    }

    int gold, credit;
    Gains gains;
    std::string metCharacter;  // empty: nobody
};

// Tells the result of a visit, then whom the player has met there, and notifies the mediator, if any, at the
// end.
class CCBDExpenseFinishLayer : public feature::Screen {
  public:
    explicit CCBDExpenseFinishLayer(ConsumeResultInfo result)
        : CCBDExpenseFinishLayer({}, std::move(result), 0) {}
    CCBDExpenseFinishLayer(std::weak_ptr<feature::ScreenMediator> mediator, ConsumeResultInfo result,
                           int atEnd)
        : Screen(std::move(mediator)), result_(std::move(result)), atEnd_(atEnd) {}
    bool init() override;

  private:
    void showMeeting();
    void close();

    const ConsumeResultInfo result_;
    const int atEnd_;  // the notification
};
