#pragma once

#include "core/mvc/Mediator.h"

// Follows what the player does, and has the server check his task when that is what it asks for.
class CMiscTaskMediator : public CoreMVC::Mediator {
  public:
    inline static const std::string NAME = "CMiscTaskMediator";
    CMiscTaskMediator() : Mediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};
