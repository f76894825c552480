#pragma once

#include <string>
#include <vector>

// One of today's events: what kind it is, and its lines.
struct CompanyTipNewsMsg {
    int key = 0;
    std::vector<std::string> msg;
};
