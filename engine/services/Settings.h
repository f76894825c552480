#pragma once

#include <optional>
#include <string>

#include "engine/services/TextMap.h"

namespace engine {

// The phone's key-value store, one readable file ("settings.json") in the writable folder.
// Changes reach the file with flush().
class Settings {
  public:
    static Settings& instance();

    // Reads the file of the current writable folder anew; made when missing. Returns its path. A damaged file
    // is kept beside it.
    std::string open();

    bool getBool(const std::string& key, bool fallback = false) const;
    float getFloat(const std::string& key, float fallback = 0) const;
    std::string getString(const std::string& key, const std::string& fallback = {}) const;
    void set(const std::string& key, bool value);
    void set(const std::string& key, float value);
    void set(const std::string& key, const std::string& value);
    void set(const std::string& key, const char* value) { set(key, std::string(value)); }
    void erase(const std::string& key);
    bool flush();

  private:
    std::optional<std::string> find(const std::string& key) const;
    std::string path_;
    TextMap values_;
};

}  // namespace engine
