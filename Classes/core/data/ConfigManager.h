#pragma once

#include "core/data/ResourceManager.h"

// The way to the data tables.
class ConfigManager : public ResourceManager {
  public:
    static ConfigManager& getInstance();

    // The table, read anew at every call: a resource update is seen at once.
    QVJson getConfig(const std::string& path, bool decrypt = true) const;
};
