#pragma once

#include <memory>
#include <utility>
#include <vector>

#include "core/mvc/Notification.h"
#include "core/mvc/Notifier.h"

namespace CoreMVC {

// One action of a module. A new object is made for every notification, so it keeps nothing between two.
class SimpleCommand : public Notifier {
  public:
    virtual void execute(const Notification& notification) = 0;
};

// Several commands in a row. Each speaks for the core that it was given by its maker.
class MacroCommand : public SimpleCommand {
  public:
    void addSubCommand(std::unique_ptr<SimpleCommand> command) { commands_.push_back(std::move(command)); }
    void execute(const Notification& notification) override {
        for (const auto& command : commands_) command->execute(notification);
    }

  private:
    std::vector<std::unique_ptr<SimpleCommand>> commands_;
};

}  // namespace CoreMVC
