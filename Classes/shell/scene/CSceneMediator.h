#pragma once

#include "core/mvc/Mediator.h"

class CSceneMediator : public CoreMVC::Mediator {
  public:
    inline static const std::string NAME = "CSceneMediator";
    CSceneMediator() : Mediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};
