#include "money/casino/bullrace/BullRace.h"

#include "core/data/RandomNumber.h"
#include "core/data/RandomUtil.h"
#include "engine/base/Log.h"

namespace bullrace {

std::array<int, Bulls> chances(int pick) {
    if (pick == 1) return {47, 25, 14, 9, 5};
    return {55, 24, 12, 6, 3};
}

int drawWinner(int pick) {
    int bull = 0;
    for (const int chance : chances(pick)) RandomUtil::addRandomData({++bull, chance});
    const int winner = RandomUtil::generate();
    if (winner != 0) return winner;
    engine::log("the random data error");
    return 1;
}

std::array<Run, Bulls> drawRuns(int winner, int screenHeight) {
    constexpr int Seconds = 6;
    constexpr engine::Ease Paces[] = {engine::Ease::SineInOut, engine::Ease::SineIn, engine::Ease::SineOut};
    const int perSecond = screenHeight / Seconds;
    std::array<Run, Bulls> runs;
    int bull = 0;
    for (Run& run : runs) {
        const int slower = 25 - randomBelow(15);
        run.finish = Seconds * (++bull == winner ? perSecond : perSecond - slower);
        run.pace = Paces[randomBelow(3)];
    }
    return runs;
}

}  // namespace bullrace
