#pragma once

#include <map>
#include <optional>
#include <string>

namespace engine {

// Named texts as a readable JSON object. A true, false or number that somebody wrote by hand is read as text.
using TextMap = std::map<std::string, std::string>;
std::optional<TextMap> parseTextMap(const std::string& json);
std::string printTextMap(const TextMap& values);

}  // namespace engine
