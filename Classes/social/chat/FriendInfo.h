#pragma once

#include <string>
#include <vector>

#include "Common.pb.h"
#include "core/data/QVJson.h"

// Another player, as the server lists friends and applicants.
using FriendInfo = proto::OtherPlayer;

// Types 1 to 6, as in CPlayer::getSkillValue().
int skillValue(const FriendInfo& person, int type);

// The post that a person's best skill is good for, from the table of skills.
class FriendTitles {
  public:
    FriendTitles();
    std::string of(const FriendInfo& person) const;

  private:
    const std::vector<QVJson> skills_;
};

// Those who are online come first; otherwise the order stays.
void sortOnlineFirst(std::vector<FriendInfo>& friends);

// A friend can teach what he is clearly better at.
constexpr bool canTeach(int friendsSkill, int ownSkill) {
    return static_cast<long long>(friendsSkill) - ownSkill > 300;
}
