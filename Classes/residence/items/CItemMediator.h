#pragma once

#include "core/feature/ScreenMediator.h"

// The items in the player's bag: all of them, and those that furnish the house.
class CItemMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CItemMediator";
    CItemMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    void itemUsed(const CoreMVC::Notification& answer);
};
