/*
 * Keeps one factory for each facade name and runs it on request, so a module has to be registered
 * before it can be started.
 */
#include "core/modules/FacadeManager.h"

#include "engine/base/Log.h"

FacadeManager& FacadeManager::getInstance() {
    static FacadeManager instance;
    return instance;
}

void FacadeManager::registerModule(std::string_view name, ModuleFactory factory) {
    const auto [entry, isNew] = factories_.insert_or_assign(std::string(name), factory);
    if (!isNew) engine::log("================>the class wrapper is deleted, %s", entry->first.c_str());
}

std::shared_ptr<CoreMVC::Facade> FacadeManager::startUpModule(std::string_view name) {
    // The map's transparent comparison finds a string_view without building a string.
    const auto found = factories_.find(name);
    return found == factories_.end() ? nullptr : found->second(name);
}
