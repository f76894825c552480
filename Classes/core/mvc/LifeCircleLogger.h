#pragma once

#include <string>
#include <utility>

#include "engine/base/Log.h"

// Traces a method in the log. Dropped at once it marks the call; kept in a variable it brackets it.
class LifeCircleLogger {
  public:
    explicit LifeCircleLogger(std::string method) : method_(std::move(method)) {
        engine::log("--[[ %s\n\n", method_.c_str());
    }
    LifeCircleLogger(const LifeCircleLogger&) = delete;
    LifeCircleLogger& operator=(const LifeCircleLogger&) = delete;
    ~LifeCircleLogger() { engine::log("%s --]]\n\n", method_.c_str()); }

  private:
    std::string method_;
};
