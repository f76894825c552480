#pragma once

#include <string>
#include <vector>

#include "core/data/QVJson.h"

class CPlayer;

namespace proto {
class CityWorkRecruitResponseData;
class WorkRecruitResponseData;
}  // namespace proto

// A job that an enterprise offers.
struct JobInfo {
    std::string id;    // of the enterprise
    std::string name;  // the enterprise's
    std::string post;
    int skillType = 0;  // 0: none that the game knows
    int salary = 0;
    int lastQuarters = 0;  // places still open; only of players' companies, as is the next
    std::string bossName;
};

// The offers in the server's order, their posts named by the table of skills.
std::vector<JobInfo> jobOffers(const proto::CityWorkRecruitResponseData& reply, const QVJson& skills);
std::vector<JobInfo> jobOffers(const proto::WorkRecruitResponseData& reply, const QVJson& skills);

// Why the player can't join an enterprise, as the key of a language text; empty: nothing is in the way.
std::string joinObstacle(const CPlayer& player, const std::string& enterpriseId);
