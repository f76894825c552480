#pragma once

#include <optional>
#include <string>
#include <vector>

namespace engine {

// The game's files. Relative names are looked for in the search paths, in their order.
class Files {
  public:
    static Files& instance();

    // The phone's writable folder, with a slash at its end; made when missing.
    void setWritablePath(std::string path);
    const std::string& writablePath() const { return writablePath_; }
    void setSearchPaths(std::vector<std::string> paths);
    const std::vector<std::string>& searchPaths() const { return searchPaths_; }

    std::string resolve(const std::string& name) const;  // empty when there is none
    bool exists(const std::string& name) const { return !resolve(name).empty(); }
    std::optional<std::string> read(const std::string& name) const;

    // Writes beside the file and renames, so that a reader finds the old or the new whole.
    static bool write(const std::string& path, const std::string& content, int mode = 0644);

  private:
    std::string writablePath_;
    std::vector<std::string> searchPaths_;
};

}  // namespace engine
