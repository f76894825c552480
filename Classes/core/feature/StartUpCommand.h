#pragma once

#include <memory>
#include <type_traits>

#include "core/model/DataSource.h"
#include "core/mvc/Command.h"
#include "core/mvc/Facade.h"
#include "core/mvc/Mediator.h"

namespace feature {

// The usual start of a module: registers the module's mediators and proxies in their order, then sends the
// notification that shows the first screen, with the type that the module was started with. Such a module is
// a place for players: without one it stays empty.
//
//   using CSkillStartUpCommand =
//       StartUpCommand<SkillNote::ShowSchool, CSkillMediator, CSkillRequestProxy, CSkillResponseProxy>;
template <int FirstScreen, class... Parts>
class StartUpCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override {
        if (!DataSource::getInstance().getPlayer()) return;
        (add<Parts>(), ...);
        sendNotification(FirstScreen, {}, notification.getType());
    }

  private:
    template <class Part>
    void add() {
        if constexpr (std::is_base_of_v<CoreMVC::Mediator, Part>)
            getFacade().registerMediator(std::make_shared<Part>());
        else
            getFacade().registerProxy(std::make_shared<Part>());
    }
};

}  // namespace feature
