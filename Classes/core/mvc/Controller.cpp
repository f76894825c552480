/*
 * Binds commands to notification ids. Each executor is kept here as well as in the view, because
 * removing it there takes the same pointer again.
 */
#include "core/mvc/Controller.h"

#include "core/mvc/Facade.h"

namespace CoreMVC {

void Controller::enterCore(Notifier& command, Facade& facade) {
    command.initializeNotifier(facade.shared_from_this());
}

void Controller::observe(int name, std::shared_ptr<NotificationHandler> executor) {
    // Copied before the next line moves the pointer away.
    executors_[name] = executor;
    view_.registerObserver(name, std::move(executor));
}

void Controller::removeCommand(int name) {
    const auto found = executors_.find(name);
    if (found == executors_.end()) return;
    view_.removeObserver(name, found->second.get());
    executors_.erase(found);
}

void Controller::removeCommands() {
    while (!executors_.empty()) removeCommand(executors_.begin()->first);
}

}  // namespace CoreMVC
