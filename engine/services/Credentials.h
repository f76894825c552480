#pragma once

#include <string>

namespace engine {

// Secrets: encrypted with a key of this device, in files of their own that only the application can read.
// This guards against copied settings and curious programs, not against somebody who owns the device.
class Credentials {
  public:
    static Credentials& instance();
    std::string get(const std::string& key) const;  // empty when there is none or it can't be read
    // False when it can't be written; the secret then serves until the game ends.
    bool set(const std::string& key, const std::string& secret);
    void erase(const std::string& key);
};

}  // namespace engine
