/*
 * Finds, reads and replaces whole files. Reading goes through resolve, which takes an absolute
 * name as it is and looks for others in the search folders. Writing skips that search: it fills a
 * new file beside the given path and renames it over the old one when complete. A failed read
 * gives an empty optional, a failed write gives false and a log line.
 */
#include "engine/services/Files.h"

#include <fcntl.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <filesystem>
#include <fstream>

#include "engine/base/Log.h"

namespace engine {
namespace {

bool writeWhole(int file, const std::string& content) {
    // write() may take only a part, so the rest is offered again; an interrupted call is repeated.
    for (std::size_t done = 0; done < content.size();) {
        const ssize_t step = ::write(file, content.data() + done, content.size() - done);
        if (step < 0 && errno != EINTR) return false;
        if (step > 0) done += static_cast<std::size_t>(step);
    }
    // Without this a power cut may leave the new name with an empty file.
    return ::fsync(file) == 0;
}

// Folders don't count, and an error while asking means no instead of an exception.
bool isFile(const std::string& path) {
    std::error_code error;
    return std::filesystem::is_regular_file(path, error);
}

}  // namespace

Files& Files::instance() {
    static Files files;
    return files;
}

// File names are appended to this path directly, so it has to end in a slash: "saves" with /data
// as the working directory becomes "/data/saves/".
void Files::setWritablePath(std::string path) {
    if (!path.ends_with('/')) path += '/';
    std::error_code error;
    // A relative one would be looked for in the search paths.
    path = std::filesystem::absolute(path, error).string();
    std::filesystem::create_directories(path, error);
    if (error) log("can't make the folder %s: %s", path.c_str(), error.message().c_str());
    writablePath_ = std::move(path);
}

void Files::setSearchPaths(std::vector<std::string> paths) {
    searchPaths_ = std::move(paths);
}

// The first folder that has the file wins: with "hd" and "base/", "a.png" is tried as "hd/a.png"
// and then as "base/a.png". The result is empty when none has it.
std::string Files::resolve(const std::string& name) const {
    if (name.empty()) return {};
    if (name.front() == '/') return isFile(name) ? name : std::string();
    for (const std::string& folder : searchPaths_) {
        std::string path = folder.empty() || folder.ends_with('/') ? folder + name : folder + "/" + name;
        if (isFile(path)) return path;
    }
    return {};
}

std::optional<std::string> Files::read(const std::string& name) const {
    const std::string path = resolve(name);
    std::ifstream file(path, std::ios::binary);
    std::error_code error;
    const auto size = std::filesystem::file_size(path, error);
    if (!file || error) return std::nullopt;
    // In one go: tables are read whenever a screen opens.
    std::string content(size, '\0');
    file.read(content.data(), static_cast<std::streamsize>(size));
    if (file.bad()) return std::nullopt;
    // The file may have become shorter since its size was asked, so only what was really read is
    // kept.
    content.resize(static_cast<std::size_t>(file.gcount()));
    return content;
}

bool Files::write(const std::string& path, const std::string& content, int mode) {
    const std::string beside = path + ".new";
    // A left-over could have another mode, or be a link to elsewhere.
    ::unlink(beside.c_str());
    const int file = ::open(beside.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, mode);
    bool written = file >= 0 && writeWhole(file, content);
    // close() stands first in the condition so that it runs even when writing has failed.
    if (file >= 0) written = ::close(file) == 0 && written;
    // The rename replaces the old file in one step, so a reader finds either the old content or
    // the new, not a part.
    if (written && ::rename(beside.c_str(), path.c_str()) == 0) return true;
    log("can't write %s: %s", path.c_str(), std::strerror(errno));
    // Only a file that this call itself created is removed; when open() failed there is none.
    if (file >= 0) ::unlink(beside.c_str());
    return false;
}

}  // namespace engine
