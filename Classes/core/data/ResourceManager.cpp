#include "core/data/ResourceManager.h"

QVJson ResourceManager::loadFile(const std::string& path) {
    document_ = QVJson::loadFile(path, true);
    return document_;
}
