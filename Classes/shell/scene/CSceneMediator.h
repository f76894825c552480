#pragma once

#include <memory>

#include "core/mvc/Mediator.h"

class CTopMenuLayer;

class CSceneMediator : public CoreMVC::Mediator {
  public:
    inline static const std::string NAME = "CSceneMediator";
    CSceneMediator() : Mediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    void showView(const CoreMVC::Notification& notification);
    void showNavigator(int panel);
    void showIntro(const CoreMVC::Notification& notification);
    void showGuide();

    std::weak_ptr<CTopMenuLayer> topMenu_;  // none before the first main view and after a logout
};
