#pragma once

#include <google/protobuf/message.h>
#include <json/json.h>

#include <string>

namespace host {

// Keeps the player's robot as the last answer left it, so that answers about it say only what changes.
class Armoury {
  public:
    void setRobot(const Json::Value& robot) { robot_ = robot; }
    // Takes the robot over from a reply that holds it.
    void keep(const google::protobuf::Message& reply);

    Json::Value robotWith(const Json::Value& changes) const;
    Json::Value weapon(const Json::Value& id) const;  // one that the robot carries

  private:
    Json::Value robot_;
};

}  // namespace host
