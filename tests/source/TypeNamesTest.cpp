#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <regex>
#include <string>

#include "host/driver/Paths.h"

namespace {

// The modules share one space of names. Two headers that define different types of one name compile, and the
// program then mixes them up.
TEST(TypeNamesTest, NoTwoHeadersDefineTheSameName) {
    const std::regex definition(R"(^(?:struct|class|enum class|enum) (\w+)[^;()]*\{)");
    std::map<std::string, std::filesystem::path> definedIn;
    const std::string sources = std::string(host::paths::Source) + "/Classes";
    for (const auto& entry : std::filesystem::recursive_directory_iterator(sources)) {
        if (entry.path().extension() != ".h") continue;
        std::ifstream file(entry.path());
        for (std::string line; std::getline(file, line);) {
            std::smatch match;
            if (!std::regex_search(line, match, definition)) continue;
            const auto [first, isNew] = definedIn.emplace(match[1], entry.path());
            EXPECT_TRUE(isNew) << match[1] << " is defined in " << first->second << " and " << entry.path();
        }
    }
    EXPECT_GT(definedIn.size(), 300u);
}

}  // namespace
