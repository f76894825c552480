#pragma once

#include <json/json.h>

#include <list>
#include <map>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "host/server/Accounts.h"
#include "host/server/Achievements.h"
#include "host/server/Belongings.h"
#include "host/server/Friends.h"
#include "host/server/Mailbox.h"
#include "host/server/MessageMaker.h"
#include "host/server/TaskBoard.h"

namespace host {

// What the server answers when nobody says otherwise: FooResponse to a FooRequest, or else the generic
// ServerResponse. The JSON files of a folder say what differs:
//
//   {
//     "AddPlayerRequest": "LoginResponse",                                 another message
//     "WorkingRequest": ["WorkingResponse", {"SysMsgSM": {"msg": "hi"}}],  several; those in SM are pushed
//     "GetItemListRequest itemType: 3": {"GetItemListResponse": {}},       when that is in the request, and
//                                                                          nothing that says more of it
//     "Player": {"level": 10, "avatar": "h0_1.png"},                       the usual fields of a type
//     "Things": [{"id": "i1", "itemid": 20003}]                            what the player owns at first
//   }
//
// A text that begins with "$" stands for a value:
//
//   "$sent.area"                                that field of the request that was answered last
//   "$SetupCompanyRequest.name or Dreams"       that of the last such request, or what follows before there
//                                               is one; of several requests, the last counts
//   "$times", "$times.PatrolRequest"            how often the player has sent such a request
//   "$player.gold", "$robot.level"              what the player and their robot are and have now
//   "$weapon.useAttack", "$sentWeapon.magnetic" the weapon of the request, and that of the id in a field
//   "$bag", "$bag.36"                           what the player owns and the robot doesn't carry; all, and
//                                               what has a table id that begins with 3 or 6
//   "$furniture", "$offers", "$crystals"        what stands in the home, what the player sells, and what the
//                                               weapon of the request holds
//   "$count.furniture"                          how many there are in such a list
//   "$givenMedals"                              how many of the request's medal the player has exchanged
//   "$player.gold - 5000"                       calculated with + - * / %, from left to right
//
// {"$sent.id": {"1": "tea", "": "coffee"}} chooses by such a value; "" is for all others. Answers about the
// player's robot say only what changes; its "weapon" is that of the request.
class AnswerBook {
  public:
    // Reads all files of the folder. Damaged ones are named in problems() and skipped.
    void read(const std::string& folder);

    Answer answerTo(const Request& request);
    // The payload of a reply; null when there is no such message.
    std::unique_ptr<google::protobuf::Message> complete(const Reply& reply, int requestId);

    // Values for "$name", besides the built-in ones.
    std::map<std::string, Json::Value> variables;
    std::string nextToken() const { return "T" + std::to_string(tokens_ + 1); }
    std::vector<std::string> takeProblems();

  private:
    void add(const std::string& name, const Json::Value& entry);
    Json::Value variable(const std::string& name, int requestId);
    Json::Value remembered(const std::string& name) const;
    Json::Value calculated(const std::string& text, int requestId);
    int& times(const std::string& request);

    MessageMaker maker_;
    Accounts accounts_;
    TaskBoard taskBoard_;
    Belongings belongings_;
    Mailbox mailbox_;
    Friends friends_;
    Achievements achievements_;
    Request last_;
    std::list<Request> remembered_;  // the last of each kind, the newest first
    std::map<std::string, std::vector<Reply>> answers_;
    std::map<std::pair<std::string, std::string>, int> times_;  // by player id and request
    std::vector<std::string> problems_;
    int tokens_ = 0;
};

}  // namespace host
