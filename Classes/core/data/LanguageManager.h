#pragma once

#include "core/data/ResourceManager.h"

// The texts that the player sees.
class LanguageManager : public ResourceManager {
  public:
    static LanguageManager& getInstance();

    // The text of a key, with its placeholders; empty when there is none.
    std::string getValue(const std::string& key) const;
};
