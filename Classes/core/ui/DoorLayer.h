#pragma once

#include "core/feature/Screen.h"

// The entrance of a place: its picture, and a panel of choices that slides in from the right. The layout's
// "panel" is what slides; its "btn_doorLayer_back" leads home.
//
//   bool CFameDoorLayer::init() {
//       if (!DoorLayer::init(ModuleId::Fame, "FameDoor.json")) return false;
//       onTap("FameHallButton", [this] { notify(FameNote::GetHeroes); });
//       addShips(*this, Ships::Both, "tree_1");  // MoveUFOAction.h
//       return true;
//   }
class DoorLayer : public feature::Screen {
  public:
    using Screen::Screen;

  protected:
    // The module ends when the player goes home; 0: none.
    bool init(int moduleId, const std::string& layout);

    // The back button: goes home. Some entrances lead elsewhere.
    virtual void onClickLeftButton();
    // For buttons with which the player shows and hides the panel.
    void onClickRightButton() { slidePanel(true); }
    void onClickBackButton() { slidePanel(false); }

  private:
    void slidePanel(bool in);

    int moduleId_ = 0;
    bool panelIsIn_ = false;
    bool moving_ = false;
};
