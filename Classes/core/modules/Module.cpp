/*
 * Enters a module's table into its core and the pipe. The module's own id is registered apart from
 * table.pipes, so listing it there too would deliver each start twice.
 */
#include "core/modules/Module.h"

#include "core/modules/PipeManager.h"
#include "core/mvc/LifeCircleLogger.h"

void registerCommands(const ModuleTable& table, CoreMVC::Facade& facade) {
    LifeCircleLogger("registerCommand");
    for (const CommandEntry& entry : table.commands) entry.registerIn(facade, entry.id);
}

void registerPipeObservers(const ModuleTable& table, CoreMVC::Facade& facade) {
    LifeCircleLogger("registerPipeObserver");
    PipeManager& pipe = PipeManager::getInstance();
    pipe.registerObserver(table.id, facade);
    for (const int id : table.pipes) pipe.registerObserver(id, facade);
}
