#include "core/mvc/Notifier.h"

#include "core/mvc/Facade.h"

namespace CoreMVC {

Facade& Notifier::getFacade() const {
    static const std::shared_ptr<Facade> nobody(new Facade);
    return facade_ ? *facade_ : *nobody;
}

const std::string& Notifier::getMultitonKey() const {
    return getFacade().getMultitonKey();
}

void Notifier::sendNotification(int name, engine::AnyRef body, int type) const {
    getFacade().sendNotification(name, body, type);
}

void Notifier::sendNotification(int name, int type) const {
    getFacade().sendNotification(name, type);
}

}  // namespace CoreMVC
