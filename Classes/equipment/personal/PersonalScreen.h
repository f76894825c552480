#pragma once

#include <functional>
#include <memory>

#include "core/feature/DragScreen.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/model/WeaponModules.h"

// A screen about the player or the robot. Only the robot's own screen has something to drag.
class PersonalScreen : public feature::DragScreen {
  public:
    using DragScreen::DragScreen;

  protected:
    // There is one while the module runs.
    const CPlayer& player() const { return *player_; }
    const CArmorEntity& robot() const { return player_->armorInfo; }
    // The robot's message may come after the answer to the request that changed it.
    void onRobotChange(std::function<void()> show);

    // Closes the screen, and with it the module. What was below shows again.
    void leave();
    void bindLeave() {
        onTap("return_home_btn", [this] { leave(); });
    }
    // A page of explanations over the screen, with buttons to close it and to leave the module.
    feature::Dialog openInfo(const std::string& layout);

  private:
    void dropped(int, int) override {}

    const std::shared_ptr<const CPlayer> player_ = DataSource::getInstance().getPlayer();
};

// A screen about one of the weapons that the robot carries.
class WeaponScreen : public PersonalScreen {
  public:
    WeaponScreen(std::weak_ptr<feature::ScreenMediator> mediator, const CArmorChildEntity& weapon)
        : PersonalScreen(std::move(mediator)), module_(findWeaponModule(weapon.partType)) {}
    bool init() override { return module_ && PersonalScreen::init(); }

  protected:
    // What the module carries now: it changes whenever the server says so.
    const CArmorChildEntity& weapon() const { return robot().*module_->weapon; }
    void notifyWithWeapon(int note) { notify(note, &weapon()); }
    // The weapon's picture and names, and what it asks of the robot.
    void showWeaponHead();

  private:
    const WeaponModule* const module_;
};
