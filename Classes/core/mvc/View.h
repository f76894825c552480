#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "core/mvc/Mediator.h"
#include "core/mvc/ObserverLists.h"

namespace CoreMVC {

// The mediators of a core, by name, of which the first of a name stays; and who observes which notification.
class View {
  public:
    explicit View(Facade& facade) : facade_(facade) {}
    View(const View&) = delete;
    View& operator=(const View&) = delete;
    ~View() { Observers::end(std::move(observers_)); }

    void registerObserver(int name, std::shared_ptr<NotificationHandler> observer);
    void removeObserver(int name, const NotificationHandler* observer) { observers_->remove(name, observer); }
    bool existsObserversInterestedIn(int name) const { return observers_->contains(name); }
    void notifyObservers(const Notification& notification);

    void registerMediator(std::shared_ptr<Mediator> mediator);
    std::shared_ptr<Mediator> retrieveMediator(std::string_view name) const;
    std::shared_ptr<Mediator> removeMediator(std::string_view name);
    bool hasMediator(std::string_view name) const { return mediators_.contains(name); }
    void removeMediators();

  private:
    using Observers = ObserverLists<NotificationHandler>;

    Facade& facade_;
    std::map<std::string, std::shared_ptr<Mediator>, std::less<>> mediators_;
    std::unique_ptr<Observers> observers_ = std::make_unique<Observers>();
};

}  // namespace CoreMVC
