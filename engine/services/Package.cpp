#include "engine/services/Package.h"

#include <sys/stat.h>
#include <zip.h>

#include <algorithm>
#include <cstdint>
#include <cstdio>
#include <filesystem>
#include <memory>
#include <vector>

#include "engine/base/Log.h"

namespace engine {
namespace {

constexpr zip_int64_t MostEntries = 50'000;
constexpr int DeepestFolder = 16;
constexpr std::uint64_t LargestEntry = 64 << 20;
constexpr std::uint64_t LargestTotal = 512 << 20;

using Archive = std::unique_ptr<zip_t, void (*)(zip_t*)>;
using Entry = std::unique_ptr<zip_file_t, int (*)(zip_file_t*)>;
using Output = std::unique_ptr<std::FILE, int (*)(std::FILE*)>;

// Whether every part of the name leads further down, and not absurdly deep.
bool staysInside(const std::string& name) {
    if (name.find('\\') != std::string::npos || std::ranges::count(name, '/') > DeepestFolder) return false;
    for (std::size_t start = 0; start < name.size();) {
        const std::size_t end = std::min(name.find('/', start), name.size());
        const std::string part = name.substr(start, end - start);
        if (part.empty() || part == "." || part == "..") return false;
        start = end + 1;
    }
    return !name.empty();
}

bool isFileOrFolder(zip_t* archive, zip_uint64_t index) {
    zip_uint8_t system = 0;
    zip_uint32_t attributes = 0;
    if (zip_file_get_external_attributes(archive, index, 0, &system, &attributes) != 0) return false;
    const zip_uint32_t type = system == ZIP_OPSYS_UNIX ? attributes >> 16 & S_IFMT : 0;
    return type == 0 || type == S_IFREG || type == S_IFDIR;
}

class Unpacking {
  public:
    Unpacking(zip_t* archive, const std::string& folder, const std::function<bool()>& goOn)
        : archive_(archive), folder_(folder), goOn_(goOn) {}

    bool all() {
        const zip_int64_t count = zip_get_num_entries(archive_, 0);
        if (count <= 0 || count > MostEntries) return false;
        for (zip_int64_t index = 0; index < count; ++index) {
            if (!goOn_() || !one(static_cast<zip_uint64_t>(index))) return false;
        }
        return true;
    }

  private:
    bool one(zip_uint64_t index) {
        const char* raw = zip_get_name(archive_, index, ZIP_FL_ENC_RAW);
        const std::string name = raw ? raw : "";
        if (!staysInside(name) || !isFileOrFolder(archive_, index)) {
            log("the package's entry \"%s\" is refused", name.c_str());
            return false;
        }
        const std::filesystem::path path = std::filesystem::path(folder_) / name;
        std::error_code error;
        std::filesystem::create_directories(path.parent_path(), error);
        if (error) return false;
        return name.ends_with('/') || writeFile(index, path.string());
    }

    bool writeFile(zip_uint64_t index, const std::string& path) {
        const Entry entry(zip_fopen_index(archive_, index, 0), zip_fclose);
        // A second entry of the same name is a damaged package.
        Output output(std::fopen(path.c_str(), "wbx"), std::fclose);
        if (!entry || !output) return false;
        std::vector<char> buffer(64 << 10);
        zip_int64_t size = 0;
        // The sizes in the package are only claims: what comes out is counted.
        for (std::uint64_t written = 0; (size = zip_fread(entry.get(), buffer.data(), buffer.size())) > 0;) {
            const auto step = static_cast<std::size_t>(size);
            written += step;
            total_ += step;
            if (written > LargestEntry || total_ > LargestTotal || !goOn_()) return false;
            if (std::fwrite(buffer.data(), 1, step, output.get()) != step) return false;
        }
        return size == 0 && std::fclose(output.release()) == 0;
    }

    zip_t* archive_;
    const std::string& folder_;
    const std::function<bool()>& goOn_;
    std::uint64_t total_ = 0;
};

}  // namespace

bool unpackPackage(const std::string& package, const std::string& folder, const std::function<bool()>& goOn) {
    const Archive archive(zip_open(package.c_str(), ZIP_RDONLY | ZIP_CHECKCONS, nullptr), zip_discard);
    return archive && Unpacking(archive.get(), folder, goOn).all();
}

}  // namespace engine
