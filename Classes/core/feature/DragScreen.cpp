#include "core/feature/DragScreen.h"

#include <utility>

namespace feature {
namespace {

// The first place whose part is at that point, or -1.
template <class Place, class Part>
int placeAt(const std::vector<Place>& places, Part Place::*part, engine::Point point) {
    for (std::size_t i = 0; i < places.size(); ++i)
        if (const auto& widget = places[i].*part; widget && widget->worldBounds().contains(point))
            return static_cast<int>(i);
    return -1;
}

}  // namespace

void DragScreen::addPlace(std::shared_ptr<engine::ImageView> picture,
                          std::shared_ptr<engine::Widget> ground) {
    places_.push_back({std::move(picture), std::move(ground)});
}

bool DragScreen::onTouchBegan(const engine::Touch& touch) {
    const int touched = placeAt(places_, &Place::picture, touch.position);
    source_ = touched >= 0 && canDrag(touched) ? touched : -1;
    if (source_ < 0) return Screen::onTouchBegan(touch);
    const auto& picture = places_[source_].picture;
    picture->visible = false;
    dragged_ = std::make_shared<engine::ImageView>();
    dragged_->loadFile(picture->image());
    dragged_->setPosition(touch.position);
    addChild(dragged_, 100);
    return true;
}

void DragScreen::onTouchMoved(const engine::Touch& touch) {
    if (source_ < 0) return Screen::onTouchMoved(touch);
    dragged_->setPosition(touch.position);
}

void DragScreen::onTouchEnded(const engine::Touch& touch) {
    if (source_ < 0) return Screen::onTouchEnded(touch);
    const int source = endDrag(), target = placeAt(places_, &Place::ground, touch.position);
    if (target >= 0 && target != source) dropped(source, target);
}

void DragScreen::onTouchCancelled(const engine::Touch& touch) {
    if (source_ < 0) return Screen::onTouchCancelled(touch);
    endDrag();
}

int DragScreen::endDrag() {
    dragged_->removeFromParent();
    places_[source_].picture->visible = true;
    return std::exchange(source_, -1);
}

}  // namespace feature
