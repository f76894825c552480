#pragma once

#include "core/feature/ScreenMediator.h"

struct ServerResponseInfo;

// Follows what the player does, and has the server check his task when that is what it asks for.
class CMiscTaskMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMiscTaskMediator";
    CMiscTaskMediator();

  private:
    void followTask(const CoreMVC::Notification& event);
    void taskAnswered(const ServerResponseInfo& result);
};
