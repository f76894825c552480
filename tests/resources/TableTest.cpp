#include <gtest/gtest.h>
#include <rapidjson/document.h>

#include <filesystem>
#include <fstream>
#include <iterator>
#include <set>

#include "host/driver/Paths.h"

namespace {

// A second row of the same name would never be found.
void expectUniqueNames(const rapidjson::Value& value, const std::string& place) {
    if (value.IsArray())
        for (const auto& item : value.GetArray()) expectUniqueNames(item, place);
    if (!value.IsObject()) return;
    std::set<std::string> names;
    for (const auto& [name, member] : value.GetObject()) {
        EXPECT_TRUE(names.insert(name.GetString()).second)
            << place << " has \"" << name.GetString() << "\" twice";
        expectUniqueNames(member, place + "/" + name.GetString());
    }
}

TEST(TableTest, NoNameStandsTwice) {
    for (const auto& entry :
         std::filesystem::directory_iterator(std::string(host::paths::Source) + "/resources/data")) {
        std::ifstream file(entry.path());
        const std::string text{std::istreambuf_iterator<char>(file), {}};
        rapidjson::Document table;
        table.Parse(text.c_str());
        ASSERT_FALSE(table.HasParseError()) << entry.path();
        expectUniqueNames(table, entry.path().filename());
    }
}

}  // namespace
