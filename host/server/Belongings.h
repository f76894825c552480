#pragma once

#include <json/json.h>

#include <map>
#include <string>

#include "host/server/Exchange.h"

namespace host {

// Remembers what the player owns, and where it is: the bag holds what the robot, its weapons, the home and
// the market don't. The robot is kept as the last answer left it, so that answers about it say only what
// changes.
class Belongings {
  public:
    void setRobot(const Json::Value& robot);
    void setThings(const Json::Value& things) { things_ = things; }
    // What was bought, sold, used, exchanged or put away changes its place.
    void see(const Request& request);
    // Takes the robot or a prize over from a reply that holds it.
    void keep(const google::protobuf::Message& reply);
    // Brings a list of the player's shares up to date; other replies stay as they are.
    void update(google::protobuf::Message& reply) const;

    const Json::Value& robot() const { return robot_; }
    // The changes of "weapon" are for the module that carries this one.
    Json::Value robotWith(Json::Value changes, const Json::Value& weaponId) const;
    Json::Value weapon(const Json::Value& id) const;  // carried or not
    // Those of the weapon, with or without this one.
    Json::Value crystals(const Json::Value& weaponId, const Json::Value& crystalId, bool with) const;
    // Kinds are the first digits of the items' table ids; none: all.
    Json::Value bag(const std::string& kinds) const;
    Json::Value furniture() const;     // what stands in the home
    Json::Value offers() const;        // what is for sale on the market
    int givenMedals(int medal) const;  // exchanged, of this table id

  private:
    Json::Value thing(const Json::Value& id) const;
    bool isInUse(const Json::Value& thing) const;
    // A new one, with the other fields of that thing.
    void add(int itemId, Json::Value thing = {});
    void exchangeMedals(int medal, int type);
    void set(const std::string& id, const char* field, int value);
    void take(const std::string& id, int count);

    Json::Value robot_;
    Json::Value weapons_;  // all that it has carried, by their ids
    Json::Value things_;   // a piece of furniture in the home has a slot, what is for sale a price
    std::map<std::string, int> shares_;  // bought, less those sold, by company
    std::map<int, int> givenMedals_;     // by their table ids
    int bought_ = 0;
};

}  // namespace host
