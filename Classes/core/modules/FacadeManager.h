#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "core/mvc/Facade.h"

// Makes the core of a module, ready for its start-up command.
using ModuleFactory = std::shared_ptr<CoreMVC::Facade> (*)(std::string_view name);

struct QVFacade {
    template <class ModuleFacade>
    static std::shared_ptr<CoreMVC::Facade> createClassFunc(std::string_view name) {
        const auto facade = CoreMVC::Facade::getInstance(name);
        ModuleFacade::registerCommand(*facade);
        ModuleFacade::registerPipeObserver(*facade);
        return facade;
    }
};

// The factories of the modules, by facade name.
class FacadeManager {
  public:
    static FacadeManager& getInstance();

    // A newer factory replaces that of the same name.
    void registerModule(std::string_view name, ModuleFactory factory);
    // The module's core, or null when the name has no factory.
    std::shared_ptr<CoreMVC::Facade> startUpModule(std::string_view name);
    void removeModule(std::string_view name) { CoreMVC::Facade::removeCore(name); }

  private:
    std::map<std::string, ModuleFactory, std::less<>> factories_;
};
