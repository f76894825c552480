#include "core/data/RandomUtil.h"

#include <cstdlib>
#include <vector>

#include "engine/base/Log.h"

namespace {

std::vector<RandomData> entries;
int total = 0;

}  // namespace

void RandomUtil::addRandomData(const RandomData& data) {
    entries.push_back(data);
    total += data.rate;
}

int RandomUtil::generate() {
    int id = 0;
    long drawn = 0;
    if (total > 0) {
        drawn = lrand48() % total;
        int top = total;  // the first entry has the highest share
        for (auto& entry : entries) {
            entry.high = top;
            entry.low = top -= entry.rate;
            if (entry.low <= drawn && drawn < entry.high) {
                id = entry.id;
                break;
            }
        }
    }
    engine::log("the total rate is %d, the rate is %d, generate id is %d", total, static_cast<int>(drawn),
                id);
    clear();
    return id;
}

void RandomUtil::clear() {
    entries.clear();
    total = 0;
}
