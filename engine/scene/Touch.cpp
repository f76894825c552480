/*
 * Guides one finger's touch through the layers of the current scene. The start of a touch offers
 * it to the layers in order and remembers those that claim it; moves and the end then go to these
 * alone, as long as they exist and run. A cancellation asked for from inside a handler is put off
 * until the round in progress has stopped. All of this state sits in one State object behind the
 * single dispatcher.
 */
#include "engine/scene/Touch.h"

#include <algorithm>
#include <utility>
#include <vector>

#include "engine/base/HandlerScope.h"
#include "engine/scene/Director.h"
#include "engine/scene/Layer.h"
#include "engine/ui/UILayer.h"

namespace engine {

namespace {

using Layers = std::vector<std::shared_ptr<Layer>>;

// Parents come before their children, and the children of a layer with touch disabled are still
// searched.
void collectLayers(const std::shared_ptr<Node>& node, Layers& layers) {
    if (auto layer = std::dynamic_pointer_cast<Layer>(node); layer && layer->touchEnabled)
        layers.push_back(std::move(layer));
    for (const auto& child : node->children()) collectLayers(child, layers);
}

// The reversal puts later nodes first, and the stable sort keeps that order among equal
// priorities: A(0), B(-1), C(0) in tree order become C, B, A and then B, C, A.
Layers layersInTouchOrder() {
    Layers layers;
    if (const auto scene = Director::instance().scene()) collectLayers(scene, layers);
    std::reverse(layers.begin(), layers.end());
    std::stable_sort(layers.begin(), layers.end(),
                     [](const auto& a, const auto& b) { return a->touchPriority < b->touchPriority; });
    return layers;
}

std::shared_ptr<Widget> widgetOf(const Layer& layer) {
    const auto* screen = dynamic_cast<const UILayer*>(&layer);
    return screen ? screen->touchedWidget() : nullptr;
}

}  // namespace

struct TouchDispatcher::State {
    Touch touch;
    std::vector<std::weak_ptr<Layer>> claims;
    bool busy = false;       // a layer is handling an event right now
    bool cancelled = false;  // asked for meanwhile

    // Hands an event to the layers that claimed the touch; nothing follows the last one.
    std::shared_ptr<Widget> deliver(void (Layer::*event)(const Touch&), bool last) {
        const HandlerScope scope;
        std::shared_ptr<Widget> widget;
        busy = true;
        // Either way the loop walks a vector of its own, moved out or copied, so a handler can't
        // upset it by changing the claims.
        for (const auto& claim : last ? std::exchange(claims, {}) : claims) {
            const auto layer = claim.lock();
            if (!layer || !layer->isRunning()) continue;
            if (!widget) widget = widgetOf(*layer);
            // A cancelled move stops here, because cancelIfAsked then tells the claimers. A last
            // event has already emptied the claims, so the remaining layers get the cancellation
            // in this loop.
            if (cancelled && !last) break;
            (layer.get()->*(cancelled ? &Layer::onTouchCancelled : event))(touch);
        }
        busy = false;
        cancelIfAsked();
        return widget;
    }

    void cancelIfAsked() {
        // The flag is cleared before delivering, or deliver would come back here without end.
        if (std::exchange(cancelled, false)) deliver(&Layer::onTouchCancelled, true);
    }
};

TouchDispatcher& TouchDispatcher::instance() {
    static TouchDispatcher dispatcher;
    return dispatcher;
}

TouchDispatcher::TouchDispatcher() : state_(std::make_unique<State>()) {}
TouchDispatcher::~TouchDispatcher() = default;

std::shared_ptr<Widget> TouchDispatcher::begin(Point position) {
    cancel();  // a finger that was never lifted
    if (Director::instance().touchesBlocked()) return nullptr;

    const HandlerScope scope;
    state_->touch = {position, position};
    state_->busy = true;
    std::shared_ptr<Widget> widget;
    for (const auto& layer : layersInTouchOrder()) {
        if (state_->cancelled) break;
        if (!layer->isRunning() || !layer->touchEnabled || !layer->onTouchBegan(state_->touch)) continue;
        // A layer that claims the touch and cancels it in the same call is still added, so that it
        // hears of the cancellation.
        state_->claims.push_back(layer);
        if (!widget) widget = widgetOf(*layer);
        if (layer->swallowsTouches) break;
    }
    state_->busy = false;
    state_->cancelIfAsked();
    return widget;
}

std::shared_ptr<Widget> TouchDispatcher::move(Point position) {
    state_->touch.position = position;
    return state_->deliver(&Layer::onTouchMoved, false);
}

std::shared_ptr<Widget> TouchDispatcher::end(Point position) {
    state_->touch.position = position;
    return state_->deliver(&Layer::onTouchEnded, true);
}

std::shared_ptr<Layer> TouchDispatcher::layer() const {
    return state_->claims.empty() ? nullptr : state_->claims.front().lock();
}

void TouchDispatcher::cancel() {
    state_->cancelled = true;
    if (!state_->busy) state_->cancelIfAsked();
}

}  // namespace engine
