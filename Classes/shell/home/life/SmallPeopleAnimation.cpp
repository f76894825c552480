#include "shell/home/life/SmallPeopleAnimation.h"

#include <cmath>

#include "core/data/RandomNumber.h"
#include "core/feature/Widgets.h"
#include "engine/ui/Layout.h"

namespace {

enum Movement { Sideways = 0, Down = 1, Up = 2 };

constexpr float Near = 50;
constexpr int PopIn = 100;
constexpr int BubbleZ = 10000;

}  // namespace

std::shared_ptr<SmallPeopleAnimation> SmallPeopleAnimation::createRand() {
    return engine::create<SmallPeopleAnimation>("SmallPeopleAnimation" + std::to_string(1 + randomBelow(6)));
}

bool SmallPeopleAnimation::init() {
    speed_ = static_cast<float>(40 + randomBelow(20));
    return Armature::init();
}

void SmallPeopleAnimation::setNextPosition(engine::Point target) {
    const engine::Point way = target - position();
    const bool sideways = std::abs(way.x) > Near;
    if (!sideways && std::abs(way.y) <= Near) {
        // Not at once: two places close together would send the person to and fro without end.
        once("arrived", 0, [this] { aniAfterMoved(); });
        return;
    }
    scaleX = sideways && way.x < 0 ? -1.f : 1.f;
    play(sideways ? Sideways : way.y > 0 ? Up : Down);
    if (bubble_) {
        bubble_->stopAction(PopIn);
        bubble_->scaleX = scaleX;  // mirrored twice, the text can be read
        bubble_->scaleY = 1;
    }
    run(engine::sequence({engine::moveTo(std::hypot(way.x, way.y) / speed_, target),
                          engine::call([this] { aniAfterMoved(); })}));
}

void SmallPeopleAnimation::aniAfterMoved() {
    if (delegate) delegate->afterMoved(*this);
}

void SmallPeopleAnimation::addBubble(const std::string& text, float seconds) {
    const auto bubble = engine::loadLayout("MainBubble.json");
    if (!bubble || bubble_) return;
    bubble_ = bubble;
    feature::setText(bubble.get(), "bubble_text", text);
    bubble->setAnchor({0.5f, 0});
    bubble->setScale(0);
    addChild(bubble, BubbleZ);
    bubble->run(
        engine::sequence({engine::scaleTo(0.5f, scaleX * 1.2f, 1.2f), engine::scaleTo(0.2f, scaleX, 1)}),
        PopIn);
    bubble->run(engine::sequence({engine::delay(seconds), engine::call([this] { removeBubble(); })}));
    setZOrder(zOrder() + 1);  // who talks stands before the others
}

void SmallPeopleAnimation::removeBubble() {
    bubble_->removeFromParent();
    bubble_.reset();
    setZOrder(zOrder() - 1);
}
