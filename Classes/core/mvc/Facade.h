#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "core/mvc/Command.h"
#include "core/mvc/Controller.h"
#include "core/mvc/Mediator.h"
#include "core/mvc/Model.h"
#include "core/mvc/Proxy.h"
#include "core/mvc/View.h"

namespace CoreMVC {

// One core: the proxies, mediators and commands of a module, and the notifications between them. Used on the
// main thread only. A core may end at any time, also from inside its own notifications; a facade that is
// still held by then is empty, ignores what it is given and reaches nobody.
class Facade : public std::enable_shared_from_this<Facade> {
  public:
    // The core of that name, made when there is none.
    static std::shared_ptr<Facade> getInstance(std::string_view key);
    static bool hasCore(std::string_view key);
    // Every mediator, then every proxy, is told and let go.
    static void removeCore(std::string_view key);
    static void removeAllCores();

    const std::string& getMultitonKey() const { return key_; }

    void sendNotification(int name, engine::AnyRef body = {}, int type = 0);
    void sendNotification(int name, int type) { sendNotification(name, {}, type); }
    void notifyObservers(const Notification& notification);

    void registerProxy(std::shared_ptr<Proxy> proxy);
    std::shared_ptr<Proxy> retrieveProxy(std::string_view name) const;
    std::shared_ptr<Proxy> removeProxy(std::string_view name);
    bool hasProxy(std::string_view name) const;

    void registerMediator(std::shared_ptr<Mediator> mediator);
    std::shared_ptr<Mediator> retrieveMediator(std::string_view name) const;
    std::shared_ptr<Mediator> removeMediator(std::string_view name);
    bool hasMediator(std::string_view name) const;

    template <class Command>
    void registerCommand(int name) {
        if (controller_) controller_->registerCommand<Command>(name);
    }
    void removeCommand(int name);
    bool hasCommand(int name) const;

    // The proxy or mediator registered under the class's NAME, or null.
    template <class T>
    std::shared_ptr<T> proxy() const {
        return std::dynamic_pointer_cast<T>(retrieveProxy(T::NAME));
    }
    template <class T>
    std::shared_ptr<T> mediator() const {
        return std::dynamic_pointer_cast<T>(retrieveMediator(T::NAME));
    }

  private:
    friend class Notifier;
    Facade() = default;
    explicit Facade(std::string_view key);
    void end();

    std::string key_;
    std::unique_ptr<Model> model_;
    std::unique_ptr<View> view_;
    std::unique_ptr<Controller> controller_;
};

}  // namespace CoreMVC
