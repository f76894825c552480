#include "core/mvc/Facade.h"

#include <functional>
#include <map>

namespace CoreMVC {

namespace {

using Cores = std::map<std::string, std::shared_ptr<Facade>, std::less<>>;

// Never destroyed: at the end of the process a forgotten core may not wake actors whose services are gone.
Cores& cores() {
    static Cores& instances = *new Cores;
    return instances;
}

}  // namespace

Facade::Facade(std::string_view key)
    : key_(key),
      model_(std::make_unique<Model>(*this)),
      view_(std::make_unique<View>(*this)),
      controller_(std::make_unique<Controller>(*this, *view_)) {}

std::shared_ptr<Facade> Facade::getInstance(std::string_view key) {
    const auto found = cores().find(key);
    if (found != cores().end()) return found->second;
    const std::shared_ptr<Facade> facade(new Facade(key));
    cores().emplace(key, facade);
    return facade;
}

bool Facade::hasCore(std::string_view key) {
    return cores().contains(key);
}

void Facade::removeCore(std::string_view key) {
    const auto found = cores().find(key);
    if (found == cores().end()) return;
    const auto facade = std::move(found->second);
    cores().erase(found);
    facade->end();
}

void Facade::removeAllCores() {
    while (!cores().empty()) removeCore(cores().begin()->first);
}

// The actors may still use their core while they are told; only then does it become an empty one.
void Facade::end() {
    controller_->removeCommands();
    view_->removeMediators();
    model_->removeProxies();
    controller_.reset();
    view_.reset();
    model_.reset();
}

void Facade::sendNotification(int name, engine::AnyRef body, int type) {
    notifyObservers(Notification(name, body, type));
}

void Facade::notifyObservers(const Notification& notification) {
    if (view_) view_->notifyObservers(notification);
}

void Facade::registerProxy(std::shared_ptr<Proxy> proxy) {
    if (model_) model_->registerProxy(std::move(proxy));
}

std::shared_ptr<Proxy> Facade::retrieveProxy(std::string_view name) const {
    return model_ ? model_->retrieveProxy(name) : nullptr;
}

std::shared_ptr<Proxy> Facade::removeProxy(std::string_view name) {
    return model_ ? model_->removeProxy(name) : nullptr;
}

bool Facade::hasProxy(std::string_view name) const {
    return model_ && model_->hasProxy(name);
}

void Facade::registerMediator(std::shared_ptr<Mediator> mediator) {
    if (view_) view_->registerMediator(std::move(mediator));
}

std::shared_ptr<Mediator> Facade::retrieveMediator(std::string_view name) const {
    return view_ ? view_->retrieveMediator(name) : nullptr;
}

std::shared_ptr<Mediator> Facade::removeMediator(std::string_view name) {
    return view_ ? view_->removeMediator(name) : nullptr;
}

bool Facade::hasMediator(std::string_view name) const {
    return view_ && view_->hasMediator(name);
}

void Facade::removeCommand(int name) {
    if (controller_) controller_->removeCommand(name);
}

bool Facade::hasCommand(int name) const {
    return controller_ && controller_->hasCommand(name);
}

}  // namespace CoreMVC
