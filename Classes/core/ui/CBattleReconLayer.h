#pragma once

#include <functional>

#include "core/constants/Res.h"
#include "core/feature/Questions.h"
#include "core/feature/Screen.h"
#include "core/feature/SheetGuard.h"

// Offered before a fight: the player may pay to learn two of the enemy's three attacks, set the own robot's
// energy, and begin. The fight's screen adds this one to itself and says how the fight begins.
class CBattleReconLayer : public feature::Screen {
  public:
    explicit CBattleReconLayer(FightRecon enemy) : enemy_(enemy) {}
    bool init() override;

    void setStartBattleButton(std::function<void()> start) { onTap("btn_start_battle", std::move(start)); }

  private:
    void onCickReconButton();
    void reconReqBack();
    void reveal(int place, int attack);
    void reloadMyDiaomd();

    FightRecon enemy_;
    feature::SheetGuard sheets_{Res::UI_SHEET_RECON_PLIST};
};
