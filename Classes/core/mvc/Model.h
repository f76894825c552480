#pragma once

#include <functional>
#include <map>
#include <memory>
#include <string>
#include <string_view>

#include "core/mvc/Proxy.h"

namespace CoreMVC {

// The proxies of a core, by name. The first of a name stays.
class Model {
  public:
    explicit Model(Facade& facade) : facade_(facade) {}

    void registerProxy(std::shared_ptr<Proxy> proxy);
    std::shared_ptr<Proxy> retrieveProxy(std::string_view name) const;
    std::shared_ptr<Proxy> removeProxy(std::string_view name);
    bool hasProxy(std::string_view name) const { return proxies_.contains(name); }
    void removeProxies();

  private:
    Facade& facade_;
    std::map<std::string, std::shared_ptr<Proxy>, std::less<>> proxies_;
};

}  // namespace CoreMVC
