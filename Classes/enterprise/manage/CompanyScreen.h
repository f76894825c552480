#pragma once

#include "core/feature/Screen.h"

// A screen that the management screen leads to, with ways back there and home.
class CompanyScreen : public feature::Screen {
  protected:
    using Screen::Screen;
    bool open(const std::string& layout);
    // A page over the screen with a home button and a back button of its own.
    feature::Dialog openPage(const std::string& layout, std::function<void()> back);
};
