#pragma once

#include <string>
#include <vector>

// One item of today's city news.
struct CTodayTrend {
    std::string playerName;
    std::vector<std::string> infoVec;
};
