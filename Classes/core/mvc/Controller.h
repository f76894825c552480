#pragma once

#include <map>
#include <memory>

#include "core/mvc/Command.h"
#include "core/mvc/View.h"

namespace CoreMVC {

// The commands of a core, by notification id. The first of an id stays.
class Controller {
  public:
    Controller(Facade& facade, View& view) : facade_(facade), view_(view) {}

    template <class Command>
    void registerCommand(int name) {
        if (!hasCommand(name)) observe(name, std::make_shared<Executor<Command>>(facade_));
    }
    void removeCommand(int name);
    bool hasCommand(int name) const { return executors_.contains(name); }
    void removeCommands();

  private:
    template <class Command>
    class Executor : public NotificationHandler {
      public:
        explicit Executor(Facade& facade) : facade_(facade) {}
        void handleNotification(const Notification& notification) override {
            Command command;
            enterCore(command, facade_);
            command.execute(notification);
        }

      private:
        Facade& facade_;
    };

    static void enterCore(Notifier& command, Facade& facade);
    void observe(int name, std::shared_ptr<NotificationHandler> executor);

    Facade& facade_;
    View& view_;
    std::map<int, std::shared_ptr<NotificationHandler>> executors_;
};

}  // namespace CoreMVC
