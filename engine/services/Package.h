#pragma once

#include <functional>
#include <string>

namespace engine {

// Unpacks a zip file into a new folder. Refused are entries that would leave the folder, links, packages of
// absurd size and empty ones. What was unpacked until a failure stays; `goOn` is asked now and then.
bool unpackPackage(const std::string& package, const std::string& folder, const std::function<bool()>& goOn);

}  // namespace engine
