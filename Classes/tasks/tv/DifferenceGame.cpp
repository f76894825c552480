#include "tasks/tv/DifferenceGame.h"

#include <algorithm>
#include <cstdlib>

std::vector<std::string> DifferenceGame::drawQuestions(std::vector<std::string> names) {
    std::vector<std::string> drawn;
    while (drawn.size() < Questions && !names.empty()) {
        const auto name = names.begin() + lrand48() % static_cast<long>(names.size());
        drawn.push_back(std::move(*name));
        names.erase(name);
    }
    return drawn;
}

std::array<int, DifferenceGame::Rivals> DifferenceGame::drawRivals() {
    std::array<int, Rivals> options{};
    for (int& option : options) option = static_cast<int>(lrand48() % Options) + 1;
    return options;
}

int DifferenceGame::goldFor(int score) {
    constexpr std::array Gold{0, 5, 10, 25, 50, 100, 200, 400};
    return Gold[std::clamp(score, 0, static_cast<int>(Gold.size()) - 1)];
}

void DifferenceGame::answer(int option, const std::array<int, Rivals>& rivals) {
    Answer answer{.chosen = option};
    for (const int rival : rivals) ++answer.votes[rival - 1];
    if (++answer.votes[option - 1] == 1) ++score_;
    answers_.push_back(answer);
}
