#include "host/server/Achievements.h"

#include "Achievement.pb.h"

namespace host {

void Achievements::see(const Request& request) {
    if (request.name == "GetAchievementRequest")
        reader_ = request.as<proto::GetAchievementRequestData>().playerid();
    if (request.name == "GetAchievementRewardRequest") {
        const auto& wish = request.as<proto::GetAchievementRewardRequestData>();
        rewarded_[wish.playerid()].emplace(wish.type(), wish.id());
    }
}

void Achievements::update(google::protobuf::Message& reply) const {
    auto* list = dynamic_cast<proto::GetAchievementResponseData*>(&reply);
    const auto own = rewarded_.find(reader_);
    if (!list || own == rewarded_.end()) return;
    for (auto& achievement : *list->mutable_info())
        if (own->second.contains({achievement.type(), achievement.id()})) achievement.set_ok(1);
}

}  // namespace host
