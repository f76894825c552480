#pragma once

#include "core/feature/Screen.h"
#include "shell/login/Carousel.h"

// A screen on which the player chooses from a carousel. A swipe turns it.
class CarouselScreen : public feature::Screen {
  public:
    using Screen::Screen;
    bool onTouchBegan(const engine::Touch& touch) override;
    void onTouchEnded(const engine::Touch& touch) override;

  protected:
    // Puts an empty carousel into the middle of a widget, in the place of the one before.
    std::shared_ptr<Carousel> placeCarousel(const char* area, Carousel::Look look);
    const std::shared_ptr<Carousel>& carousel() const { return carousel_; }

    virtual bool takesSwipe(engine::Point /*start*/) const { return true; }
    virtual void swiped() {}

  private:
    std::shared_ptr<Carousel> carousel_;
};
