#include "shell/login/Carousel.h"

#include <algorithm>

namespace {
constexpr float Seconds = 0.1f;
constexpr int SideOpacity = 100;
constexpr int MiddleZ = 3;
}  // namespace

Carousel::Pose Carousel::poseAt(std::size_t place) const {
    if (place == LeftSide) return {-look_.distance, look_.sideScale, SideOpacity};
    if (place == RightSide) return {look_.distance, look_.sideScale, SideOpacity};
    return {0, 1, 255};
}

void Carousel::add(const std::string& frame, int tag, int z) {
    const auto picture = std::make_shared<engine::Sprite>(frame);
    const Pose pose = poseAt(pictures_.size());
    picture->setPosition({pose.x, 0});
    picture->setScale(pose.scale);
    picture->opacity = pose.opacity;
    picture->visible = pictures_.size() < Places;
    addChild(picture, z, tag);
    pictures_.push_back(picture);
}

int Carousel::chosen() const {
    return pictures_.size() > Middle ? pictures_[Middle]->tag : 0;
}

void Carousel::turn(Direction direction) {
    if (pictures_.size() < Places) return;
    const bool right = direction == Direction::Right;
    const Place entering = right ? LeftSide : RightSide;
    const auto vanishing = pictures_[right ? RightSide : LeftSide];
    vanishing->visible = false;
    std::rotate(pictures_.begin(), right ? pictures_.end() - 1 : pictures_.begin() + 1, pictures_.end());

    for (const Place place : {LeftSide, Middle, RightSide}) {
        engine::Sprite& picture = *pictures_[place];
        const Pose pose = poseAt(place);
        // Of three pictures, the one that vanishes is also the one that enters: it mustn't cross the others.
        if (&picture == vanishing.get()) picture.setPosition({pose.x, 0});
        picture.visible = true;
        picture.setZOrder(place == Middle ? MiddleZ : place == entering ? look_.enteringZ : look_.leavingZ);
        picture.stopActions();  // of a turn that is not over
        picture.run(engine::spawn({engine::moveTo(Seconds, {pose.x, 0}),
                                   engine::scaleTo(Seconds, pose.scale, pose.scale),
                                   engine::fadeTo(Seconds, pose.opacity)}));
    }
    once("turning", Seconds, [] {});
}
