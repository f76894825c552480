/*
 * Reads the caller's module and start type from a map, and falls back to the pond's entry if there
 * is no map or no valid module.
 */
#include "money/casino/exchange/WayBack.h"

WayBack WayBack::from(const std::map<std::string, int>* caller) {
    if (!caller) return {};
    const auto valueOf = [caller](const char* key) {
        const auto found = caller->find(key);
        return found == caller->end() ? 0 : found->second;
    };
    if (!ModuleId::isValid(valueOf("type"))) return {};
    // A missing "subType" goes on as 0, not as the fishing entry.
    return {valueOf("type"), valueOf("subType")};
}
