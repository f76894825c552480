#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"
#include "equipment/personal/CPersonalEquipmentInfoLayer.h"
#include "equipment/personal/CPersonalModuleFacade.h"
#include "equipment/personal/CPersonalRobotUpgradeLayer.h"
#include "equipment/personal/CPersonalStrengArmsLayer.h"
#include "equipment/personal/CPersonalWeaponsReplaceLayer.h"
#include "equipment/personal/CWeaponInlayCrystallLayer.h"

// Leads to the pages, and shows the three about the player.
class CPersonalMediator : public feature::ScreenMediator {
  public:
    CPersonalMediator() : ScreenMediator("CPersonalMediator") {}
    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    feature::SheetGuard sheets_{Res::UI_SHEET_PERSONAL_PLIST};
};

class CPersonalRobotMediator : public feature::ScreenMediator {
  public:
    CPersonalRobotMediator() : ScreenMediator("CPersonalRobotMediator") {}
    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};

// Shows one screen, on one notification, and tells it when the server has done what was asked there. The
// answers are pipe messages.
template <class Screen, int Opening, int... Answers>
class RequestMediator : public feature::ScreenMediator {
  public:
    using ScreenMediator::ScreenMediator;
    std::vector<int> listNotificationInterests() const override { return {Opening, Answers...}; }
    void handleNotification(const CoreMVC::Notification& notification) override {
        if (notification.getName() == Opening) {
            open(notification);
        } else if (feature::succeeded(notification)) {
            answered();
        }
    }

  protected:
    virtual void answered() {
        if (const auto open = screen<Screen>()) open->answered();
    }

  private:
    void open(const CoreMVC::Notification& notification) {
        if constexpr (std::is_base_of_v<WeaponScreen, Screen>) {
            const auto* weapon = notification.body<const CArmorChildEntity>();
            const WeaponModule* module = weapon ? findWeaponModule(weapon->partType) : nullptr;
            if (module) show<Screen>(feature::ViewSlot::Second, *module);
        } else {
            show<Screen>(feature::ViewSlot::Second);
        }
    }
};

struct CPersonalRobotUpgradeMediator
    : RequestMediator<CPersonalRobotUpgradeLayer, PersonalNote::ShowUpgrade, PipeCode::P_ARMOR_UP_GRADE_RES> {
    CPersonalRobotUpgradeMediator() : RequestMediator("CPersonalRobotUpgradeMediator") {}
};

struct CPersonalWeaponMediator : RequestMediator<CPersonalEquipmentInfoLayer, PersonalNote::ShowWeapon> {
    CPersonalWeaponMediator() : RequestMediator("CPersonalWeaponMediator") {}
};

struct CPersonalWeaponChangeMediator
    : RequestMediator<CPersonalWeaponsReplaceLayer, PersonalNote::ShowChange, PipeCode::P_EQUIP_CHANGE_RES> {
    CPersonalWeaponChangeMediator() : RequestMediator("CPersonalWeaponChangeMediator") {}
};

struct CPersonalWeaponInlayMediator
    : RequestMediator<CWeaponInlayCrystallLayer, PersonalNote::ShowCrystals, PipeCode::P_CRYSTAL_SET_RES,
                      PipeCode::P_CRYSTAL_MOVE_RES> {
    CPersonalWeaponInlayMediator() : RequestMediator("CPersonalWeaponInlayMediator") {}
};

class CPersonalStrengArmsMediator
    : public RequestMediator<CPersonalStrengArmsLayer, PersonalNote::ShowStrengthening,
                             PipeCode::P_EQUIP_INTENSIFY_RES> {
  public:
    CPersonalStrengArmsMediator() : RequestMediator("CPersonalStrengArmsMediator") {}
    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    void answered() override;  // also counts for the player's task
};
