#include "core/mvc/Model.h"

#include "core/mvc/Facade.h"

namespace CoreMVC {

void Model::registerProxy(std::shared_ptr<Proxy> proxy) {
    proxy->initializeNotifier(facade_.shared_from_this());
    if (proxies_.try_emplace(proxy->getProxyName(), proxy).second) proxy->onRegister();
}

std::shared_ptr<Proxy> Model::retrieveProxy(std::string_view name) const {
    const auto found = proxies_.find(name);
    return found == proxies_.end() ? nullptr : found->second;
}

std::shared_ptr<Proxy> Model::removeProxy(std::string_view name) {
    const auto found = proxies_.find(name);
    if (found == proxies_.end()) return nullptr;
    const auto proxy = std::move(found->second);
    proxies_.erase(found);
    proxy->onRemove();
    return proxy;
}

void Model::removeProxies() {
    while (!proxies_.empty()) removeProxy(proxies_.begin()->first);
}

}  // namespace CoreMVC
