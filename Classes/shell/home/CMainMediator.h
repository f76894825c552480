/*
 * Ties the home module's notifications to its screens and keeps what must outlast a single home
 * screen. CMainLayer writes openDistrict when a district opens and reads it on entering, so the
 * value passes from one screen object to the next. The private handlers are registered in the
 * constructor and run when their notification comes.
 */
#pragma once

#include <vector>

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"
#include "shell/home/reward/MainRewardInfo.h"

class CMainMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CMainMediator";
    CMainMediator();

    // What the next home screen takes over from the one before.
    int openDistrict = 0;                 // 0: none
    std::vector<DrawnReward> latestDraw;  // of the reward for the time online

  private:
    void showHome();
    void takeReward(const GrantedReward& reward);
    void showGiftBag(const GrantedReward& reward);
    void showTodayNews(const CoreMVC::Notification& notification);

    // Held by the mediator and not by a screen, so it stays while home screens are replaced.
    feature::SheetGuard sheets_{Res::UI_SHEET_MAIN_PLIST,
                                Res::TIGER_ANIMATION_PL,
                                "Animation/SmallPeopleAnimation10.plist",
                                "Animation/SmallPeopleAnimation20.plist",
                                "Animation/SmallPeopleAnimation30.plist",
                                "Animation/SmallPeopleAnimation40.plist",
                                "Animation/SmallPeopleAnimation50.plist",
                                "Animation/SmallPeopleAnimation60.plist"};
};
