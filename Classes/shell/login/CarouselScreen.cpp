#include "shell/login/CarouselScreen.h"

#include <cmath>

bool CarouselScreen::onTouchBegan(const engine::Touch& touch) {
    Screen::onTouchBegan(touch);
    return true;
}

void CarouselScreen::onTouchEnded(const engine::Touch& touch) {
    constexpr float SwipeDistance = 10;
    const float distance = touch.position.x - touch.start.x;
    if (carousel_ && std::abs(distance) > SwipeDistance && takesSwipe(touch.start)) {
        carousel_->turn(distance > 0 ? Carousel::Direction::Right : Carousel::Direction::Left);
        swiped();
    }
    Screen::onTouchEnded(touch);
}

std::shared_ptr<Carousel> CarouselScreen::placeCarousel(const char* area, Carousel::Look look) {
    if (carousel_) carousel_->removeFromParent();
    carousel_.reset();
    const auto parent = find<engine::Widget>(area);
    if (!parent) return nullptr;
    carousel_ = engine::create<Carousel>(look);
    carousel_->setPosition({parent->size().width / 2, parent->size().height / 2});
    parent->addChild(carousel_);
    return carousel_;
}
