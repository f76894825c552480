#pragma once

#include <string>

#include "core/constants/Deployment.h"

namespace Constants {

// The addresses are functions, because they follow the deployment's server.
inline std::string ServerUrl() {
    return deployment().serverUrl + "/entry";
}
inline std::string VersionUrl() {
    return deployment().serverUrl + "/version.txt";
}
inline std::string ConfigFileUrl() {
    return deployment().serverUrl + "/config.zip";
}
inline std::string VXLoginUrl() {
    return deployment().serverUrl + "/vx/login";
}

inline constexpr const char* FontType = "Arial";
inline constexpr const char* FileSavePath = "Resources";  // of the resource update, in the writable folder
inline constexpr const char* SplitStr = ":";              // between the items of a list in a data row
inline constexpr int SocialTimesIdx = 5;                  // the row of "data/consume.json" for social times
inline constexpr int TitleFontSize = 38;

}  // namespace Constants
