#include "host/server/Friends.h"

#include <algorithm>

#include "Chat.pb.h"

namespace host {
namespace {

void remove(google::protobuf::RepeatedPtrField<proto::OtherPlayer>& players,
            const std::set<std::string>& ids) {
    const auto gone = std::remove_if(players.begin(), players.end(), [&](const proto::OtherPlayer& player) {
        return ids.contains(player.playerid());
    });
    players.erase(gone, players.end());
}

}  // namespace

void Friends::see(const Request& request) {
    if (request.name == "GetFriendListRequest")
        reader_ = request.as<proto::GetFriendListRequestData>().playerid();
    if (request.name == "GetApplyListRequest")
        reader_ = request.as<proto::GetApplyListRequestData>().playerid();
    if (request.name == "AcceptApplyRequest") {
        const auto& answer = request.as<proto::AcceptApplyRequestData>();
        Circle& circle = circles_[answer.playerid()];
        circle.answered.insert(answer.ids().begin(), answer.ids().end());
        if (answer.type() == 1) circle.accepted.insert(answer.ids().begin(), answer.ids().end());
    }
    if (request.name == "DelFriendRequest") {
        const auto& wish = request.as<proto::DelFriendRequestData>();
        circles_[wish.playerid()].deleted.insert(wish.friendid());
    }
}

void Friends::update(google::protobuf::Message& reply) {
    const Circle& circle = circles_[reader_];
    if (auto* list = dynamic_cast<proto::GetApplyListResponseData*>(&reply)) {
        for (const auto& player : list->players()) applicants_[player.playerid()] = player;
        remove(*list->mutable_players(), circle.answered);
    }
    if (auto* list = dynamic_cast<proto::GetFriendListResponseData*>(&reply)) {
        for (const std::string& id : circle.accepted)
            if (const auto known = applicants_.find(id); known != applicants_.end())
                *list->add_players() = known->second;
        remove(*list->mutable_players(), circle.deleted);
    }
}

}  // namespace host
