#include "enterprise/company/FoundingRules.h"

#include "Houses.pb.h"

int priceOfPercent(int percent) {
    return percent == 1 ? LowestPrice : LowestPrice + percent * (HighestPrice - LowestPrice) / 100;
}

int talentFor(int companyType, const proto::GetAreaInfoResponseData& area) {
    switch (companyType) {
        case 1:
            return area.awareness();
        case 2:
            return area.logic();
        case 3:
            return area.health();
        case 4:
            return area.personality();
        case 5:
            return area.glamour();
        case 6:
            return area.communicate();
        default:
            return 0;
    }
}

std::string pictureOfArea(int area) {
    constexpr int Pictures[] = {1, 1, 3, 4, 2};
    const bool known = area >= 1 && area <= 4;
    return "select_area" + std::to_string(Pictures[known ? area : 0]) + ".png";
}
