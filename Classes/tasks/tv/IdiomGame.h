#pragma once

#include <array>
#include <string>
#include <vector>

namespace proto {
class IdiomListResponseData;
}

struct IdiomPuzzle {
    std::array<std::string, 12> candidates;
    std::string answer;  // empty when the table doesn't know the puzzle: nothing solves it
    std::string clue;
    int gold = 0;  // that the player has won with it
};

// The server's puzzles with what the tables say of them.
std::vector<IdiomPuzzle> readPuzzles(const proto::IdiomListResponseData& list);

// One game of the idiom quiz: in each puzzle the player fills four slots with candidates that spell the
// idiom. Slots are numbered 1 to 4 and candidates 1 to 12, as their widgets are; 0 is none.
class IdiomGame {
  public:
    static constexpr int Slots = 4, Candidates = 12;

    IdiomGame() = default;
    explicit IdiomGame(std::vector<IdiomPuzzle> puzzles);

    int solved() const { return solved_; }
    bool isWon() const { return solved_ == static_cast<int>(puzzles_.size()); }
    int gold() const { return solved_ > 0 ? puzzles_[solved_ - 1].gold : 0; }

    // --- the open puzzle; only while the game isn't won ---
    const IdiomPuzzle& puzzle() const { return puzzles_[solved_]; }
    const std::string& candidate(int number) const { return puzzle().candidates[number - 1]; }
    std::string textIn(int slot) const;
    bool isPlaced(int candidate) const;
    void place(int candidate);  // in the first free slot
    void takeBack(int slot);
    bool isFull() const;
    bool isSolved() const;
    void goOn();  // to the next puzzle

    // --- hints; each costs more than the one before ---
    int hintsLeft() const { return hintsLeft_; }
    int hintNumber() const { return Hints + 1 - hintsLeft_; }
    int hintPrice() const;  // 0 when none is left
    bool canHint() const;   // also whether the candidates can spell the answer
    void takeHint();        // puts the first missing or wrong part of the answer right

  private:
    static constexpr int Questions = 20, Hints = 10;

    std::string part(int slot) const;  // of the answer
    int freeFor(int slot);

    std::vector<IdiomPuzzle> puzzles_;
    int solved_ = 0;
    int hintsLeft_ = Hints;
    std::array<int, Slots> chosen_{};
};
