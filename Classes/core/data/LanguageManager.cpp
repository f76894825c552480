/*
 * Looks up the player's texts by key in the base class's document.
 */
#include "core/data/LanguageManager.h"

LanguageManager& LanguageManager::getInstance() {
    static LanguageManager manager;
    return manager;
}

std::string LanguageManager::getValue(const std::string& key) const {
    return document_.getItemStringValue(key);
}
