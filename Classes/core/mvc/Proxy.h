#pragma once

#include <memory>
#include <string>
#include <utility>

#include "core/mvc/Notifier.h"

namespace CoreMVC {

// Keeps a module's data or talks to the server for it.
class Proxy : public Notifier, public std::enable_shared_from_this<Proxy> {
  public:
    explicit Proxy(std::string name = {}, engine::AnyRef data = {}) : name_(std::move(name)), data_(data) {}

    const std::string& getProxyName() const { return name_; }
    void setData(engine::AnyRef data) { data_ = data; }
    engine::AnyRef getData() const { return data_; }

    virtual void onRegister() {}
    virtual void onRemove() {}

  private:
    std::string name_;
    engine::AnyRef data_;
};

}  // namespace CoreMVC
