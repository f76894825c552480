#pragma once

#include "core/feature/Screen.h"

// A page of the newspaper, with buttons to its neighbours and out.
class NewsPage : public feature::Screen {
  public:
    using Screen::Screen;

  protected:
    void bindPages(std::function<void()> left, std::function<void()> right);
    // Closes the newspaper for the exploration that lies beside it.
    void leaveForExplore();
};
