#pragma once

#include <json/json.h>

#include "host/server/Exchange.h"

namespace host {

// Remembers the task that the player accepted, until it is given up or its rewards are taken. The tasks
// offered are always the same.
class TaskBoard {
  public:
    TaskBoard();
    void see(const Request& request);
    const Json::Value& state() const { return state_; }  // as a TigerTask

  private:
    void clear();
    void spend(const char* field);
    Json::Value state_;
};

}  // namespace host
