#pragma once

#include "core/feature/Screen.h"
#include "social/social/CNpcInfoPanel.h"
#include "social/social/CSocialModuleFacade.h"

// The NPCs whom the player knows, and the table of relationship levels.
class CSocialHomeLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;

  private:
    void initNpcList();
    CNpcInfoPanel::Actions actionsWith(const std::string& npcId);
    void showSocialInfoView();
    // Runs the action, unless the player is ill and is told so.
    void unlessIll(const std::function<void()>& action);
    void open(const std::string& npcId, NpcView view);
};
