#pragma once

#include <string>

// The enterprise where the player works; numbers are kept as the text that the screens show.
struct CCorporate {
    std::string enterpriseName;
    std::string enterpriseDesc;
    std::string enterpriseLevel;
    std::string persons;
    std::string dayAllPersons;
    std::string shareCert;
    std::string skillid;
    std::string skillValue;
};
