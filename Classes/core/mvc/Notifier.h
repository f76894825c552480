#pragma once

#include <memory>
#include <string>
#include <utility>

#include "engine/base/AnyRef.h"

namespace CoreMVC {

class Facade;

// Someone who belongs to a core and can notify it. Once the core has ended, notifications reach nobody, even
// if a new core of the same name has been started since.
class Notifier {
  public:
    virtual ~Notifier() = default;

    void initializeNotifier(std::shared_ptr<Facade> facade) { facade_ = std::move(facade); }
    // Never missing: whoever has no core yet gets an empty facade.
    Facade& getFacade() const;
    const std::string& getMultitonKey() const;

    void sendNotification(int name, engine::AnyRef body = {}, int type = 0) const;
    void sendNotification(int name, int type) const;

  private:
    std::shared_ptr<Facade> facade_;
};

}  // namespace CoreMVC
