#pragma once

#include "core/feature/ScreenMediator.h"

// Synthesis, which makes one item of several: its entrance, and the screens for crystals and friend cards.
class CCompoundMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCompoundMediator";
    CCompoundMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    void synthesised();
};
