#pragma once

#include "core/modules/Module.h"

// The television station with its two games: the idiom quiz and spot-the-difference.
struct CTVStationModuleFacade : Module<CTVStationModuleFacade> {
    static const ModuleTable& table();
};

// Notifications within the module.
namespace TvNote {
enum {
    DifferenceResult = 1004,  // body: proto::RewardInfo
    ShowDoor = 1006,
    OpenDifferenceGame = 1007,
    OpenIdiomQuiz = 1008,
    PuzzlesArrived = 1009,  // body: the reply
    GetPuzzles = 1010,
    StartDifferenceGame = 1011,
    ReportResult = 1012,  // body: GameResultBody
    HintGranted = 1013,
    GetHint = 1014,  // body: int, the number of the hint in this game
    BuyPlay = 1015,
    GetBoughtPlays = 1016,
    BoughtPlaysArrived = 1017,  // body: int, how many
};
}
