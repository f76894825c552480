#pragma once

#include <vector>

#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/mvc/Facade.h"

struct CommandEntry {
    int id;
    void (*registerIn)(CoreMVC::Facade& facade, int id);
};

// The entry of a command class in its module's table.
template <class Command>
CommandEntry command(int id) {
    return {id, [](CoreMVC::Facade& facade, int name) { facade.registerCommand<Command>(name); }};
}

// What a module reacts to: its commands by notification id, and the pipe messages that reach it. Its own id,
// which starts it, always does.
struct ModuleTable {
    int id;
    std::vector<CommandEntry> commands;
    std::vector<int> pipes;
};

void registerCommands(const ModuleTable& table, CoreMVC::Facade& facade);
void registerPipeObservers(const ModuleTable& table, CoreMVC::Facade& facade);

// The base of a module's facade class, which only states its table:
//     struct CLoginModuleFacade : Module<CLoginModuleFacade> { static const ModuleTable& table(); };
template <class Self>
struct Module {
    static void registerCommand(CoreMVC::Facade& facade) { registerCommands(Self::table(), facade); }
    static void registerPipeObserver(CoreMVC::Facade& facade) {
        registerPipeObservers(Self::table(), facade);
    }
};
