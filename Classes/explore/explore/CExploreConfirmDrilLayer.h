#pragma once

#include <optional>

#include "core/model/CArmorEntity.h"
#include "explore/explore/ExploreScreen.h"

// One weapon with its holes and crystals, before the craftsman drills into it.
class CExploreConfirmDrilLayer : public ExploreScreen {
  public:
    CExploreConfirmDrilLayer(std::weak_ptr<feature::ScreenMediator> mediator, std::string weaponId)
        : ExploreScreen(std::move(mediator)), weaponId_(std::move(weaponId)) {}
    bool init() override;
    void onEnter() override;

    void drilSuccessCallback();

  private:
    void askForWeapon();
    void showWeapon(const CArmorChildEntity& weapon);
    void showCrystals();
    void drill();

    std::string weaponId_;
    std::optional<CArmorChildEntity> weapon_;  // as soon as the server has described it
};
