/*
 * Runs the life of the modules: a start builds the core through FacadeManager, which also
 * registers its observers, and then sends the module its own id as a message. Modules other than
 * the permanent ones are noted in moduleStack_ in the order of their start, which decides the
 * order in which they end.
 */
#include "core/modules/PipeManager.h"

#include <algorithm>
#include <array>
#include <string>

#include "core/constants/NetCode.h"
#include "core/modules/FacadeManager.h"
#include "core/modules/ModuleId.h"
#include "core/mvc/LifeCircleLogger.h"
#include "engine/base/Log.h"
#include "engine/services/NotificationCenter.h"

namespace {

// These stay when the player leaves a place. They end in this order.
constexpr std::array PermanentModules = {int{ModuleId::Chat}, int{ModuleId::Main}, int{ModuleId::Misc},
                                         int{ModuleId::Scene}};

bool isStacked(int id) {
    return std::ranges::find(PermanentModules, id) == PermanentModules.end();
}

bool checkModule(int id) {
    if (!ModuleId::isValid(id)) engine::log("there is no module %d", id);
    return ModuleId::isValid(id);
}

}  // namespace

// Never destroyed, like the cores that it knows.
PipeManager& PipeManager::getInstance() {
    static PipeManager& instance = *new PipeManager;
    return instance;
}

void PipeManager::startUpModule(int id, engine::AnyRef body, int type) {
    if (!checkModule(id)) return;
    if (isStacked(id)) {
        // A module is on the stack at most once, and a restart makes it the youngest: with 5 and
        // 14 running, starting 5 again leaves 14, 5.
        if (std::ranges::find(moduleStack_, id) != moduleStack_.end()) removeModule(id);
        moduleStack_.push_back(id);
    }
    LifeCircleLogger("startUpModule");
    engine::log("start up module name : %s", std::string(moduleFacadeNames[id]).c_str());
    FacadeManager::getInstance().startUpModule(moduleFacadeNames[id]);
    // This has to follow the start, since the new core observes its id only from then on.
    sendMessage(id, body, type);
}

void PipeManager::removeModule(int id) {
    if (!checkModule(id)) return;
    LifeCircleLogger("removeModule");
    std::erase(moduleStack_, id);
    endModule(id);
}

void PipeManager::removeCurrentModule() {
    LifeCircleLogger("removeCurrentModule");
    // The loop runs over a copy, so changes to moduleStack_ while a module ends cannot disturb it.
    const std::vector<int> running = moduleStack_;
    for (const int id : running) endModule(id);
    // Main is never on the stack and needs its own call. Chat, Misc and Scene keep running.
    removeModule(ModuleId::Main);
    moduleStack_.clear();
    engine::NotificationCenter::instance().post(NetCode::G_REMOVE_TOP_MENU);
}

// Only valid ids get onto the stack, so each removeModule() call takes one off and the loop ends.
void PipeManager::shutdown() {
    while (!moduleStack_.empty()) removeModule(moduleStack_.back());
    for (const int id : PermanentModules) removeModule(id);
    CoreMVC::Facade::removeAllCores();
    observers_.removeAll([](const CoreMVC::Facade&) { return true; });
}

void PipeManager::endModule(int id) {
    // Leaves the observer lists first, so that no message is carried to a core that is gone.
    removeObserver(moduleFacadeNames[id]);
    FacadeManager::getInstance().removeModule(moduleFacadeNames[id]);
}

void PipeManager::sendMessage(int id, engine::AnyRef body, int type) {
    observers_.deliver(id, [&](CoreMVC::Facade& facade) { facade.sendNotification(id, body, type); });
}

void PipeManager::registerObserver(int id, CoreMVC::Facade& facade) {
    observers_.add(id, facade.shared_from_this());
}

void PipeManager::removeObserver(std::string_view name) {
    observers_.removeAll([&](const CoreMVC::Facade& facade) { return facade.getMultitonKey() == name; });
}
