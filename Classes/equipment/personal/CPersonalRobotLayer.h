#pragma once

#include "core/feature/DragScreen.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"

// The robot with the weapons of its three modules. A weapon's picture can be dragged to another module; a
// touch beside it opens the weapon's card.
class CPersonalRobotLayer : public feature::DragScreen {
  public:
    using DragScreen::DragScreen;
    bool init() override;

    void showModuleData();

  private:
    void bindButtons();
    void dropped(int source, int target) override;

    const std::shared_ptr<const CPlayer> player_ = DataSource::getInstance().getPlayer();
};
