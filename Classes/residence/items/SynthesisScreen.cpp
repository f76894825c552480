#include "residence/items/SynthesisScreen.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/domicile/CDomicileRequestProxy.h"

bool SynthesisScreen::init(const std::string& layout) {
    if (!HomeScreen::init(layout)) return false;
    onQuietTap("backButton", [this] { notify(DomicileNote::ShowSynthesis); });
    getReady();
    return true;
}

void SynthesisScreen::turnWheel(float seconds, float degrees) {
    const auto wheel = find("rateImge");
    if (!wheel) return;
    wheel->stopActions();
    wheel->run(engine::repeatForever(engine::rotateBy(seconds, degrees)));
}

void SynthesisScreen::setCandidates(std::vector<OwnedItem> items) {
    std::erase_if(items, [](const OwnedItem& item) { return !item.canBeSynthesised; });
    candidates_ = std::move(items);
}

std::shared_ptr<engine::Widget> SynthesisScreen::buttonOf(std::size_t place) const {
    return find<engine::Widget>("addItemButton" + std::to_string(place + 1));
}

std::shared_ptr<engine::ImageView> SynthesisScreen::pictureOf(std::size_t place) const {
    constexpr int PictureTag = 100;
    const auto button = buttonOf(place);
    return button ? std::dynamic_pointer_cast<engine::ImageView>(button->childByTag(PictureTag)) : nullptr;
}

void SynthesisScreen::put(std::size_t place, std::size_t candidate) {
    const auto chosen = candidates_.begin() + static_cast<std::ptrdiff_t>(candidate);
    places_[place] = std::move(*chosen);
    candidates_.erase(chosen);
    ResourceUtil::loadImg(pictureOf(place), places_[place]->icon);
}

void SynthesisScreen::takeOut(std::size_t place) {
    if (!places_[place]) return;
    candidates_.insert(candidates_.begin(), std::move(*places_[place]));
    places_[place].reset();
    if (const auto picture = pictureOf(place)) picture->loadFrame(Res::EMPTY_IMG);
}

bool SynthesisScreen::isFull() const {
    return std::ranges::all_of(places_, [](const auto& place) { return place.has_value(); });
}

void SynthesisScreen::start(int type, int itemId) {
    constexpr float Duration = 3.5f;
    Synthesis synthesis{type, itemId, {}};
    for (const auto& place : places_) synthesis.ids.push_back(place->id);
    ready_ = false;
    turnWheel(0.1f, 35);
    once("synthesis", Duration, [this, synthesis] {
        notify(DomicileNote::Synthesise, &synthesis);
        // After a refusal the player may try again; otherwise a fresh screen has taken this one's place.
        onceWaitEnds([self = std::weak_ptr(shared_from_this()), this] {
            if (const auto alive = self.lock()) getReady();
        });
    });
}

void SynthesisScreen::getReady() {
    ready_ = true;
    turnWheel(0.2f, 10);
}
