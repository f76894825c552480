#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

// The entrance. It also hands over to the module where coins are bought and prizes chosen.
class CCasinoDoorMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCasinoDoorMediator";
    CCasinoDoorMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_CASINO_PLIST, Res::UI_SHEET_ESCAPE_PLIST};  // of all games
};

class CCowRunGameMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCowRunGameMediator";
    CCowRunGameMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};

class CFishingMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CFishingMediator";
    CFishingMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    void gameStarted(const CoreMVC::Notification& notification);
};

class CEscapeGameMainMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CEscapeGameMainMediator";
    CEscapeGameMainMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};

class CEscapeGameMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CEscapeGameMediator";
    CEscapeGameMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};
