#pragma once

#include <json/json.h>

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "host/server/Accounts.h"
#include "host/server/Achievements.h"
#include "host/server/Armoury.h"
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
//     "GetItemListRequest itemType: 3": {"GetItemListResponse": {}},       when the request has that field
//     "Player": {"level": 10, "avatar": "h0_1.png"}                          the usual fields of a type
//   }
//
// A text "$sent.area" stands for that field of the request that was answered last,
// "$SetupCompanyRequest.name or Dreams" for that of the last such request, or what follows before there is
// one, "$times" for the number of requests of its kind so far, and "$sentWeapon.equipid" for the robot's
// weapon of the id in that field. Answers about the player's robot say only what changes.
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

    MessageMaker maker_;
    Accounts accounts_;
    TaskBoard taskBoard_;
    Armoury armoury_;
    Mailbox mailbox_;
    Achievements achievements_;
    Request last_;
    std::map<std::string, Request> remembered_;  // the last of each kind
    std::map<std::string, std::vector<Reply>> answers_;
    std::map<std::string, int> times_;  // that a request has come
    std::vector<std::string> problems_;
    int tokens_ = 0;
};

}  // namespace host
