#pragma once

#include "core/model/CItem.h"
#include "core/ui/WeaponSupport.h"
#include "equipment/personal/PersonalScreen.h"

// The weapons in the player's bag, of which one may take the place of a module's present one.
class CPersonalWeaponsReplaceLayer : public WeaponScreen {
  public:
    using WeaponScreen::WeaponScreen;
    bool init() override;
    void onEnter() override;
    void changeWeaponResult();

  private:
    void showMounted();
    void showRow(engine::Widget& row, const CItem& item);
    void openCard(const CArmorChildEntity& weapon);
    void mount(const std::string& weapon);

    const WeaponTables tables_ = WeaponTables::load();
};
