#pragma once

#include "core/feature/Screen.h"
#include "core/model/CArmorEntity.h"

namespace engine {
class ListView;
}

// The card of one weapon. It only shows: the screen that made it says what its buttons do.
class WeaponUI : public feature::Screen {
  public:
    // A card that can cycle steps through the three weapons on the player's armour.
    WeaponUI(CArmorChildEntity weapon, bool cyclable) : weapon_(std::move(weapon)), cyclable_(cyclable) {}
    bool init() override;

    void showWeapon(const CArmorChildEntity& weapon);              // in the place of the one before
    const CArmorChildEntity& getEntiy() const { return weapon_; }  // the weapon shown now

    void setBackButtonCallback(std::function<void()> action) { onTap("btn_back", std::move(action)); }
    std::shared_ptr<engine::Button> getChangeButton() const { return find<engine::Button>("btn_change"); }
    std::shared_ptr<engine::Button> getQhButton() const { return find<engine::Button>("btn_qh"); }
    std::shared_ptr<engine::Button> getEmbButton() const { return find<engine::Button>("btn_emb"); }

  private:
    void setTopArea(const CArmorEntity& armour, int crystals);
    void showRequirement(const CArmorEntity& armour);
    void showNextWeapon();

    CArmorChildEntity weapon_;
    bool cyclable_;
    WeaponTables tables_ = WeaponTables::load();
    std::shared_ptr<engine::ListView> emptyDetails_;  // copied for each weapon shown
    std::shared_ptr<engine::ListView> details_;
    std::string barImage_;  // while the weapon's requirement is met
};
