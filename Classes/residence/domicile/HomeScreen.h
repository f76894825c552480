#pragma once

#include "core/feature/Screen.h"
#include "residence/domicile/Home.h"

// A screen of the home, in front of the picture of the player's house.
class HomeScreen : public feature::Screen {
  public:
    using Screen::Screen;

  protected:
    // Binds the layout's home button, too.
    bool init(const std::string& layout);
    Home& home() const { return *home_; }

  private:
    std::shared_ptr<Home> home_;
};
