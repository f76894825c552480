#pragma once

#include "core/mvc/Proxy.h"
#include "shell/news/Achievements.h"

class CNewsRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CNewsRequestProxy";
    CNewsRequestProxy() : Proxy(NAME) {}

    void doGetNewsReq();
    void doGetAchievenmentReq();
    void doGetRewardReq(const AchievementId& achievement);
    void doGetRedPacketReq();
};
