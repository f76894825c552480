#pragma once

#include "core/ui/DoorLayer.h"

// Where a player without a company founds one, and a player with one closes it.
class CCompanyEntranceLayer : public DoorLayer {
  public:
    using DoorLayer::DoorLayer;
    bool init() override;

    // The company is closed.
    void showCloseResult();

  private:
    void onClickCreateButton();
    void onClickDelButton();

    std::weak_ptr<engine::Node> question_;  // whether to close the company
};
