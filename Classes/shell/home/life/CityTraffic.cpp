#include "shell/home/life/CityTraffic.h"

#include <iterator>

#include "core/data/RandomNumber.h"
#include "core/platform/ResolutionAdapter.h"

namespace {

constexpr float SmallPlaneDelays[] = {0.25f, 1.0f,  1.5f,  2.0f,  2.5f,  3.0f,  3.5f,
                                      0.5f,  0.75f, 1.75f, 2.25f, 2.75f, 1.75f, 3.25f};

}  // namespace

CityTraffic::CityTraffic(const engine::Node& root)
    : background_(root.find<engine::Widget>("bg")),
      plane1_(root.find<engine::Widget>("plane1")),
      plane3_(root.find<engine::Widget>("plane3")),
      plane4_(root.find<engine::Widget>("plane4")),
      trainRight_(root.find<engine::Widget>("main_train1")),
      trainLeft_(root.find<engine::Widget>("main_train2")) {}

void CityTraffic::send(const std::shared_ptr<engine::Widget>& model, float wait, float seconds,
                       float targetX) {
    if (!background_ || !model) return;
    const auto traveller = model->clone();
    background_->addChild(traveller);
    traveller->run(
        engine::sequence({engine::delay(wait), engine::moveTo(seconds, {targetX, model->position().y}),
                          engine::removeSelf()}));
}

void CityTraffic::sendPlane(const std::shared_ptr<engine::Widget>& model, float wait, float seconds) {
    if (model) send(model, wait, seconds, ResolutionAdapter::getInstance().rightX + model->size().width);
}

void CityTraffic::sendTrains(const std::shared_ptr<engine::Widget>& model, int direction) {
    if (!model) return;
    const float targetX = ResolutionAdapter::getInstance().rightX / 2 + model->size().width;
    const int trains = randomBelow(3);
    for (int i = 0; i < trains; ++i)
        send(model, i == 0 ? 0.f : 2.f + static_cast<float>(randomBelow(2)), 5, direction * targetX);
}

void CityTraffic::bigPlaneUpdate() {
    ++seconds_;
    if (seconds_ % 5 == 0) {
        for (int more = randomBelow(2); more >= 0; --more) sendPlane(plane1_, randomBelow(5), 5);
        sendTrains(trainRight_, 1);
        sendTrains(trainLeft_, -1);
    }
    if (seconds_ % 7 == 0)
        for (int more = randomBelow(3); more >= 0; --more) sendPlane(plane3_, randomBelow(4), 7);
    if (seconds_ % 4 == 0)
        for (int more = randomBelow(6); more >= 0; --more)
            sendPlane(plane4_, SmallPlaneDelays[randomBelow(std::size(SmallPlaneDelays))], 4);
}
