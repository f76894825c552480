#pragma once

#include "core/feature/ScreenMediator.h"

// The operation decisions: posters and strategies.
class CCompanyOperationManageMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCompanyOperationManageMediator";
    CCompanyOperationManageMediator() : ScreenMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};
