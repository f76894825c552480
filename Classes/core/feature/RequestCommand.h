#pragma once

#include <string>
#include <type_traits>

#include "core/mvc/Command.h"
#include "core/mvc/Facade.h"

namespace feature {

// A command that only hands the notification's body to one method of its module's request proxy:
//
//   using CJoinEnterpriseCommand = RequestCommand<&CWorkRequestProxy::doJoinEnetrprise>;
//
// The method takes nothing, or a const reference to what the body is. A body that is missing or of another
// type sends nothing.
template <auto Method>
class RequestCommand : public CoreMVC::SimpleCommand {
  public:
    void execute(const CoreMVC::Notification& notification) override { call(Method, notification); }

  private:
    template <class Proxy>
    void call(void (Proxy::*method)(), const CoreMVC::Notification&) {
        if (auto proxy = getFacade().template proxy<Proxy>()) (proxy.get()->*method)();
    }
    template <class Proxy, class Body>
    void call(void (Proxy::*method)(const Body&), const CoreMVC::Notification& notification) {
        const auto proxy = getFacade().template proxy<Proxy>();
        const Body* body = notification.body<const Body>();
        if (proxy && body) (proxy.get()->*method)(*body);
    }
};

}  // namespace feature
