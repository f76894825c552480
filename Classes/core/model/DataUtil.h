#pragma once

struct FightResultData;

namespace proto {
class FightResultSMData;
}

namespace DataUtil {
// Fills a fresh record from the server's, seen from the current player's side.
void parseFightResultData(FightResultData* result, const proto::FightResultSMData* message);
}  // namespace DataUtil
