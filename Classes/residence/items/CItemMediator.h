#pragma once

#include "core/feature/ScreenMediator.h"

// The items in the player's bag: all of them, and those that furnish the house.
class CItemMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CItemMediator";
    CItemMediator();

  private:
    void showWarehouse(const CoreMVC::Notification& notification);
    void itemUsed(const CoreMVC::Notification& answer);
};
