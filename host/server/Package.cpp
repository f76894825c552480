#include "host/server/Package.h"

#include <zip.h>

#include <algorithm>
#include <filesystem>
#include <vector>

namespace host {
namespace {

namespace fs = std::filesystem;

std::vector<fs::path> filesIn(const fs::path& folder) {
    std::vector<fs::path> files;
    std::error_code error;
    for (const auto& entry : fs::recursive_directory_iterator(folder, error))
        if (entry.is_regular_file()) files.push_back(entry.path());
    std::sort(files.begin(), files.end());
    return files;
}

bool addFile(zip_t* archive, const fs::path& file, const std::string& name) {
    zip_source_t* content = zip_source_file(archive, file.c_str(), 0, -1);
    const zip_int64_t index = content ? zip_file_add(archive, name.c_str(), content, ZIP_FL_ENC_UTF_8) : -1;
    if (index < 0) {
        zip_source_free(content);
        return false;
    }
    // The same content must give the same archive, and with it the same version.
    constexpr std::time_t Sometime = 1'000'000'000;
    return zip_file_set_mtime(archive, index, Sometime, 0) == 0;
}

std::string readAll(zip_source_t* source) {
    std::string bytes;
    if (zip_source_open(source) != 0) return bytes;
    char part[65536];
    for (zip_int64_t count; (count = zip_source_read(source, part, sizeof part)) > 0;)
        bytes.append(part, count);
    zip_source_close(source);
    return bytes;
}

}  // namespace

Package buildPackage(const std::string& resources) {
    const auto files = filesIn(fs::path(resources) / "data");
    if (files.empty()) return {};
    zip_source_t* memory = zip_source_buffer_create(nullptr, 0, 0, nullptr);
    if (!memory) return {};
    zip_source_keep(memory);  // the archive lets go of it when it is written
    Package package;
    if (zip_t* archive = zip_open_from_source(memory, ZIP_TRUNCATE, nullptr)) {
        const bool whole = std::all_of(files.begin(), files.end(), [&](const fs::path& file) {
            return addFile(archive, file, fs::relative(file, resources).generic_string());
        });
        if (whole && zip_close(archive) == 0)
            package.archive = readAll(memory);
        else
            zip_discard(archive);
    }
    zip_source_free(memory);
    if (!package.archive.empty())
        package.version = std::to_string(std::hash<std::string>()(package.archive) % 1'000'000'000);
    return package;
}

}  // namespace host
