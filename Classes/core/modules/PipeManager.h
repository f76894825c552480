#pragma once

#include <string_view>
#include <vector>

#include "core/mvc/Facade.h"
#include "core/mvc/ObserverLists.h"
#include "engine/base/AnyRef.h"

// Starts and ends the modules and carries the messages between them. A message reaches every module that
// observes its id, at once, as a notification of the same number; its body is only valid until then.
class PipeManager {
  public:
    static PipeManager& getInstance();

    void registerModules();

    // A running module is ended and starts afresh, but for those that stay for good, which are only started
    // once more.
    void startUpModule(int id, engine::AnyRef body = {}, int type = 0);
    void startUpModule(int id, int type) { startUpModule(id, {}, type); }
    void removeModule(int id);
    // Oldest first, without those that stay for good.
    const std::vector<int>& runningModules() const { return moduleStack_; }
    // Leaves the game: ends the home screen and every module opened from it.
    void removeCurrentModule();
    // Ends every core, the youngest module first, for the end of the process.
    void shutdown();

    void sendMessage(int id, engine::AnyRef body = {}, int type = 0);
    void sendMessage(int id, int type) { sendMessage(id, {}, type); }
    // A facade registered twice gets each message twice.
    void registerObserver(int id, CoreMVC::Facade& facade);
    // Takes the module out of the lists of all ids.
    void removeObserver(std::string_view name);
    bool existObserversInterestedIn(int id) const { return observers_.contains(id); }

  private:
    PipeManager() = default;
    void endModule(int id);

    std::vector<int> moduleStack_;
    CoreMVC::ObserverLists<CoreMVC::Facade> observers_;
};
