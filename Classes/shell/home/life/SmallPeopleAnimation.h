#pragma once

#include <memory>
#include <string>

#include "engine/scene/Sprite.h"
#include "engine/ui/Widget.h"

class SmallPeopleAnimation;

// Decides where a person goes next.
class SmallPeopleAnimationDelete {
  public:
    virtual ~SmallPeopleAnimationDelete() = default;
    virtual void afterMoved(SmallPeopleAnimation& person) = 0;
};

// One of the small people who walk along the streets of the map.
class SmallPeopleAnimation : public engine::Armature {
  public:
    static std::shared_ptr<SmallPeopleAnimation> createRand();
    using Armature::Armature;
    bool init() override;

    // Walks there in a straight line and then tells the delegate. A person who is nearly there stays, and
    // tells it in the next tick.
    void setNextPosition(engine::Point target);
    void addBubble(const std::string& text, float seconds);
    bool hasBubble() const { return bubble_ != nullptr; }

    std::string pointName;                           // of the place that the person goes to
    SmallPeopleAnimationDelete* delegate = nullptr;  // outlives the person's walks

  private:
    void aniAfterMoved();
    void removeBubble();

    std::shared_ptr<engine::Widget> bubble_;
    float speed_ = 0;  // units a second
};
