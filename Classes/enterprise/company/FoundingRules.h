#pragma once

#include <string>

namespace proto {
class GetAreaInfoResponseData;
}

// What a visit may cost in a new company.
inline constexpr int LowestPrice = 2500, HighestPrice = 3000;

// Of the slider, from 0 to 100 percent. The first step doesn't change the price yet.
int priceOfPercent(int percent);
// What a district offers a type of company.
int talentFor(int companyType, const proto::GetAreaInfoResponseData& area);
std::string pictureOfArea(int area);
