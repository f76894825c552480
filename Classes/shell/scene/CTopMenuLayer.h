#pragma once

#include <deque>
#include <string>

#include "engine/ui/UILayer.h"

// A message of the server to everybody in the city.
struct SystemNotice {
    std::string title, msg;
};

// The bar above every main view: the player's picture, four tabs with the menus behind them, and the notices
// that scroll by. Touches also reach what lies below it.
class CTopMenuLayer : public engine::UILayer {
  public:
    // Posted with a bool whenever the menu opens or closes, for screens below it.
    static constexpr const char* MenuOpen = "SET_TOUCH";

    bool init() override;

    // Opens the menu of a tab, 1 to 4, and closes the others; 0 closes all.
    void showNavigator(int panel);
    // Notices scroll by one after the other.
    void sysInfoSMRes(const SystemNotice& notice);

  private:
    void bindTabs();
    void bindMenuButtons();
    void showPlayer();
    void welcomeOnce();

    void selectTab(int tab);
    void changeImg(int tab, bool selected);
    void closeMenu();

    void sysAction();
    void removeSysInfo(engine::Node& shown);

    int selectedTab_ = 0;               // 0: none
    std::deque<SystemNotice> notices_;  // the first one is on the move
    bool noticeMoves_ = false;
};
