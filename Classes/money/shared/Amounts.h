#pragma once

// Amounts are chosen in units: hundreds of gold, lots of shares.
namespace money {

// How many units a slider's position stands for when all of it is `maximum`. What is left of a unit is
// dropped, in the precision that the phone's slider has.
constexpr int unitsAt(int percent, int maximum, int unit) {
    const float share = static_cast<float>(percent) / 100.f;
    return static_cast<int>(share * static_cast<float>(maximum) / static_cast<float>(unit));
}

}  // namespace money
