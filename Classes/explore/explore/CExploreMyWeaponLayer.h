#pragma once

#include "core/model/CArmorEntity.h"
#include "explore/explore/ExploreScreen.h"

struct CItem;

// The player's weapons, of which one is chosen for drilling.
class CExploreMyWeaponLayer : public ExploreScreen {
  public:
    using ExploreScreen::ExploreScreen;
    bool init() override;
    void onEnter() override;

  private:
    void showWeapons(const std::vector<CItem>& items);
    void askForCard(const std::string& weaponId);
    void showCard(const CArmorChildEntity& weapon);

    bool isListed_ = false;
};
