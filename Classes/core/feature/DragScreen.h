#pragma once

#include "core/feature/Screen.h"

namespace feature {

// A screen on which the player carries pictures to each other's places.
class DragScreen : public Screen {
  public:
    using Screen::Screen;

    bool onTouchBegan(const engine::Touch& touch) override;
    void onTouchMoved(const engine::Touch& touch) override;
    void onTouchEnded(const engine::Touch& touch) override;
    void onTouchCancelled(const engine::Touch& touch) override;

  protected:
    // The picture is taken by a touch, and another one is left on the ground. Places are numbered from 0.
    void addPlace(std::shared_ptr<engine::ImageView> picture, std::shared_ptr<engine::Widget> ground);
    virtual bool canDrag(int /*place*/) const { return true; }
    virtual void dropped(int source, int target) = 0;

  private:
    struct Place {
        std::shared_ptr<engine::ImageView> picture;
        std::shared_ptr<engine::Widget> ground;
    };
    int endDrag();  // the place that the picture came from

    std::vector<Place> places_;
    std::shared_ptr<engine::ImageView> dragged_;
    int source_ = -1;
};

}  // namespace feature
