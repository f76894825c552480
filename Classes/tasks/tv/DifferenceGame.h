#pragma once

#include <array>
#include <string>
#include <vector>

// One game of spot-the-difference: each question offers four options, and a point goes to the player who
// chooses one that none of the seven rivals has. Options are numbered 1 to 4, as their widgets are.
class DifferenceGame {
  public:
    static constexpr int Questions = 10, Options = 4, Rivals = 7;

    struct Answer {
        std::array<int, Options> votes{};  // the player's included
        int chosen = 0;
    };

    // Different ones of the names, at random; fewer when there aren't enough.
    static std::vector<std::string> drawQuestions(std::vector<std::string> names);
    static std::array<int, Rivals> drawRivals();
    static int goldFor(int score);

    void answer(int option, const std::array<int, Rivals>& rivals);

    int question() const { return static_cast<int>(answers_.size()); }  // counted from 0
    bool isOver() const { return question() == Questions; }
    const std::vector<Answer>& answers() const { return answers_; }
    int score() const { return score_; }

  private:
    std::vector<Answer> answers_;
    int score_ = 0;
};
