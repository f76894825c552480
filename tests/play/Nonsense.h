#pragma once

#include <google/protobuf/message.h>

#include <memory>
#include <random>
#include <string>

using Dice = std::mt19937;

inline int draw(Dice& dice, int below) {
    return std::uniform_int_distribution(0, below - 1)(dice);
}
inline bool happens(Dice& dice, int percent) {
    return draw(dice, 100) < percent;
}

// A message of that name, well-formed and without any sense; null when there is none.
std::unique_ptr<google::protobuf::Message> nonsense(const std::string& name, Dice& dice);
