#include "tasks/tv/IdiomGame.h"

#include <algorithm>

#include "Idiom.pb.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"

namespace {

// A character of the game's first language takes three bytes. Other languages cut their idioms into parts of
// that length.
constexpr std::size_t PartLength = 3;

}  // namespace

std::vector<IdiomPuzzle> readPuzzles(const proto::IdiomListResponseData& list) {
    const QVJson idioms = ConfigManager::getInstance().getConfig(Res::DATA_IDIOM_JSON);
    const QVJson rewards = ConfigManager::getInstance().getConfig(Res::DATA_IDIOM_REWARD_JSON);
    std::vector<IdiomPuzzle> puzzles;
    for (const auto& sent : list.idiomlist()) {
        const QVJson idiom = idioms.getSubDictionary(sent.id());
        const int question = static_cast<int>(puzzles.size()) + 1;
        puzzles.push_back({{sent.r1(), sent.r2(), sent.r3(), sent.r4(), sent.r5(), sent.r6(), sent.r7(),
                            sent.r8(), sent.r9(), sent.r10(), sent.r11(), sent.r12()},
                           idiom.getItemStringValue("answer"),
                           idiom.getItemStringValue("tit"),
                           rewards.getSubDictionary(question).getItemIntValue("gold")});
    }
    return puzzles;
}

IdiomGame::IdiomGame(std::vector<IdiomPuzzle> puzzles) : puzzles_(std::move(puzzles)) {
    if (puzzles_.size() > Questions) puzzles_.resize(Questions);
}

std::string IdiomGame::textIn(int slot) const {
    const int chosen = chosen_[slot - 1];
    return chosen ? candidate(chosen) : "";
}

bool IdiomGame::isPlaced(int candidate) const {
    return std::ranges::find(chosen_, candidate) != chosen_.end();
}

void IdiomGame::place(int candidate) {
    const auto slot = std::ranges::find(chosen_, 0);
    if (slot != chosen_.end() && !isPlaced(candidate)) *slot = candidate;
}

void IdiomGame::takeBack(int slot) {
    chosen_[slot - 1] = 0;
}

bool IdiomGame::isFull() const {
    return !isPlaced(0);
}

bool IdiomGame::isSolved() const {
    std::string spelt;
    for (int slot = 1; slot <= Slots; ++slot) spelt += textIn(slot);
    return isFull() && spelt == puzzle().answer;
}

void IdiomGame::goOn() {
    ++solved_;
    chosen_ = {};
}

int IdiomGame::hintPrice() const {
    constexpr int Step = 5;
    return hintsLeft_ > 0 ? hintNumber() * Step : 0;
}

std::string IdiomGame::part(int slot) const {
    const std::size_t start = (slot - 1) * PartLength;
    return start < puzzle().answer.size() ? puzzle().answer.substr(start, PartLength) : "";
}

bool IdiomGame::canHint() const {
    if (hintsLeft_ == 0 || puzzle().answer.size() != Slots * PartLength) return false;
    auto unused = puzzle().candidates;
    for (int slot = 1; slot <= Slots; ++slot) {
        const auto found = std::ranges::find(unused, part(slot));
        if (found == unused.end()) return false;
        found->clear();
    }
    return true;
}

void IdiomGame::takeHint() {
    --hintsLeft_;
    for (int slot = 1; slot <= Slots; ++slot) {
        if (textIn(slot) == part(slot)) continue;
        takeBack(slot);
        place(freeFor(slot));
        return;
    }
}

// A candidate with that part of the answer; when all of them are placed, one is taken from a wrong slot.
int IdiomGame::freeFor(int slot) {
    const std::string wanted = part(slot);
    for (int number = 1; number <= Candidates; ++number)
        if (candidate(number) == wanted && !isPlaced(number)) return number;
    for (int other = 1; other <= Slots; ++other) {
        if (textIn(other) != wanted || part(other) == wanted) continue;
        const int number = chosen_[other - 1];
        takeBack(other);
        return number;
    }
    return 0;
}
