#pragma once

#include <string>
#include <vector>

#include "core/data/QVJson.h"

class CPlayer;

namespace proto {
class WorkingResponseData;
}

// A way to spend the day at work: a row of the table of work statuses.
struct WorkStatus {
    int id = 0;
    std::string name, content;
    int points = 0;    // of logic: what the day costs
    int gain = 0;      // of the job's skill
    int level = 0;     // that it asks for
    int diamonds = 0;  // for those who have not reached the level
};
std::vector<WorkStatus> workStatuses(const QVJson& table);

// Days in a row in one status that bring a present; 0: none ever.
int daysForPresent(int status);

// The player's run of days in one status.
struct WorkRun {
    int status = 0;
    int days = 0;
};

struct WeakestAttribute {
    int type = 0;  // 1 to 6; of equal ones the first
    int value = 0;
    std::string nameKey;
};
WeakestAttribute weakestAttribute(const CPlayer& player);

// What comes between the choice of a status and the work.
enum class BeforeWork { WorkedToday, TooFewPoints, TooWeak, ConfirmPrice, Nothing, ConfirmDays };
constexpr int FitForPrivateWork = 50;  // a weaker attribute lowers what a private company pays
BeforeWork beforeWork(const CPlayer& player, const WorkStatus& status, bool buy);

// What the player is told after the work, one page after the other.
enum class ResultPage { Event, Gains, Present, GovernmentCredit };
std::vector<ResultPage> resultPages(const proto::WorkingResponseData& result, int status, WorkRun run);
