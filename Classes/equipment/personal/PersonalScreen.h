#pragma once

#include <functional>
#include <memory>

#include "core/feature/Screen.h"
#include "core/model/CItem.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/model/WeaponModules.h"

// Closes one of the module's screens, and with it the module. What was below shows again.
void leavePersonal(engine::Node& screen);

// A screen about the player or the robot.
class PersonalScreen : public feature::Screen {
  public:
    using Screen::Screen;
    // The server has done what the player asked for on this screen.
    virtual void answered() {}

  protected:
    // There is one while the module runs.
    const CPlayer& player() const { return *player_; }
    const CArmorEntity& robot() const { return player_->armorInfo; }

    void bindLeave(std::string_view button = "return_home_btn");
    // A page of explanations over the screen, with buttons to close it and to leave the module.
    void openInfo(const std::string& layout);
    bool closeInfo();  // false when none was open

  private:
    const std::shared_ptr<const CPlayer> player_ = DataSource::getInstance().getPlayer();
    std::weak_ptr<engine::Widget> info_;
};

// A screen about the weapon of one of the robot's modules.
class WeaponScreen : public PersonalScreen {
  public:
    WeaponScreen(std::weak_ptr<feature::ScreenMediator> mediator, const WeaponModule& module)
        : PersonalScreen(std::move(mediator)), module_(module) {}

  protected:
    // As the robot has it now: it changes whenever the server says so.
    const CArmorChildEntity& weapon() const { return robot().*module_.weapon; }
    void notifyWithWeapon(int note) { notify(note, &weapon()); }
    // The weapon's picture and names, and what it asks of the robot.
    void showWeaponHead();

    // Asks for those of the player's items that belong to weapons.
    enum ItemKind { Crystals = 0, Weapons = 1 };
    void askForItems(ItemKind kind, std::function<void(const std::vector<CItem>&)> show);

  private:
    const WeaponModule& module_;
};
