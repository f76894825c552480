#include "residence/items/CCompoundFriendsCardLayer.h"

#include <algorithm>

namespace {

constexpr int GoldenCard = 10110;
constexpr int FirstCard = 10136, LastCard = 10142;

}  // namespace

bool CCompoundFriendsCardLayer::init() {
    if (!SynthesisScreen::init("SynthesisFriendsCardLayer.json")) return false;
    onQuietTap("aKeySynthesisButton", [this] { addCards(); });
    onQuietTap("beginSynthesisButton", [this] { startSynthesis(); });
    return true;
}

void CCompoundFriendsCardLayer::onEnter() {
    SynthesisScreen::onEnter();
    ask(Question::Items, {},
        [this](const std::vector<CItem>& items) { setCandidates(OwnedItem::read(items)); });
}

// One of each, in their order.
void CCompoundFriendsCardLayer::addCards() {
    for (std::size_t place = 0; place < places().size(); ++place) takeOut(place);
    std::size_t next = 0;
    for (int card = FirstCard; card <= LastCard; ++card) {
        const auto found = std::ranges::find(candidates(), card, &OwnedItem::itemId);
        if (found == candidates().end()) continue;
        put(next, static_cast<std::size_t>(found - candidates().begin()));
        if (const auto picture = pictureOf(next)) {
            picture->scaleX = 0.8f;
            picture->scaleY = 0.55f;
        }
        ++next;
    }
}

void CCompoundFriendsCardLayer::startSynthesis() {
    constexpr int CardSynthesis = 1;
    if (!isReady()) return;
    if (isFull())
        start(CardSynthesis, GoldenCard);
    else
        feature::showPrompt("COMPOUND_FAILED_COMPOUND_CONTENT");
}

void CCompoundFriendsCardLayer::onCompoundSuccess() {
    openPopup("SynthesisPromptUI8.json");
}
