/*
 * Passes a table's path straight to QVJson::loadFile and keeps no copy.
 */
#include "core/data/ConfigManager.h"

ConfigManager& ConfigManager::getInstance() {
    static ConfigManager manager;
    return manager;
}

QVJson ConfigManager::getConfig(const std::string& path, bool decrypt) const {
    return QVJson::loadFile(path, decrypt);
}
