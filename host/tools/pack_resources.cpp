// Makes the resources as the phone gets them: pack_resources SOURCE DESTINATION
//
// Data tables are checked, stripped of white space and encrypted, everything else is copied. The destination
// ends up with just these files; those that didn't change are left alone.

#include <crypto++/aes.h>
#include <crypto++/modes.h>
#include <rapidjson/error/en.h>
#include <rapidjson/memorystream.h>
#include <rapidjson/reader.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <set>
#include <string>

#include "core/constants/Deployment.h"
#include "core/constants/Res.h"

namespace fs = std::filesystem;

namespace {

std::string read(const fs::path& file) {
    std::ifstream stream(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(stream), {}};
}

bool write(const fs::path& file, const std::string& content) {
    std::error_code error;
    if (fs::is_regular_file(file, error) && fs::file_size(file, error) == content.size() &&
        read(file) == content) {
        return true;
    }
    fs::create_directories(file.parent_path(), error);
    std::ofstream stream(file, std::ios::binary);
    stream << content;
    stream.close();
    if (!stream) std::fprintf(stderr, "%s: can't be written\n", file.c_str());
    return static_cast<bool>(stream);
}

bool checkJson(const fs::path& file, const std::string& text) {
    rapidjson::MemoryStream stream(text.data(), text.size());
    rapidjson::BaseReaderHandler<> ignore;
    rapidjson::Reader reader;
    const auto result = reader.Parse<rapidjson::kParseIterativeFlag>(stream, ignore);
    if (!result.IsError()) return true;
    const auto end = text.begin() + static_cast<std::ptrdiff_t>(std::min(result.Offset(), text.size()));
    std::fprintf(stderr, "%s:%ld: %s\n", file.c_str(), std::count(text.begin(), end, '\n') + 1,
                 rapidjson::GetParseError_En(result.Code()));
    return false;
}

std::string withoutWhiteSpace(const std::string& json) {
    std::string result;
    bool inText = false;
    for (std::size_t i = 0; i < json.size(); ++i) {
        const char character = json[i];
        if (inText && character == '\\') {
            result += character;
            result += json[++i];
            continue;
        }
        if (character == '"') inText = !inText;
        if (inText || std::string(" \t\r\n").find(character) == std::string::npos) result += character;
    }
    return result;
}

std::string encrypted(std::string text) {
    const auto& key = deployment().dataTableKey;
    const auto* keyBytes = reinterpret_cast<const CryptoPP::byte*>(key.data());
    auto* data = reinterpret_cast<CryptoPP::byte*>(text.data());
    CryptoPP::CFB_Mode<CryptoPP::AES>::Encryption cipher(keyBytes, key.size(), keyBytes);
    cipher.ProcessData(data, data, text.size());
    return text;
}

bool pack(const fs::path& source, const fs::path& name, const fs::path& destination) {
    auto content = read(source / name);
    if (name.parent_path() == "data" && name.extension() == ".json") {
        if (!checkJson(source / name, content)) return false;
        content = withoutWhiteSpace(content);
        if (name != Res::DATA_RANDOM_NAME_JSON) content = encrypted(std::move(content));
    }
    return write(destination / name, content);
}

void removeOthers(const fs::path& destination, const std::set<fs::path>& names) {
    std::set<fs::path> surplus;
    for (const auto& entry : fs::recursive_directory_iterator(destination)) {
        if (entry.is_regular_file() && !names.contains(entry.path().lexically_relative(destination))) {
            surplus.insert(entry.path());
        }
    }
    for (const auto& file : surplus) fs::remove(file);
}

}  // namespace

int main(int count, char** arguments) {
    if (count != 3 || !fs::is_directory(arguments[1])) {
        std::fprintf(stderr, "usage: pack_resources SOURCE DESTINATION\n");
        return 2;
    }
    const fs::path source = arguments[1], destination = arguments[2];
    fs::create_directories(destination);

    std::set<fs::path> names;
    for (const auto& entry : fs::recursive_directory_iterator(source)) {
        const auto name = entry.path().lexically_relative(source);
        const bool ofServer = *name.begin() == "server";
        if (entry.is_regular_file() && !ofServer) names.insert(name);
    }
    removeOthers(destination, names);
    bool allPacked = true;
    for (const auto& name : names) allPacked = pack(source, name, destination) && allPacked;
    return allPacked ? 0 : 1;
}
