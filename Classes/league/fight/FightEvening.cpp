#include "league/fight/FightEvening.h"

#include "Common.pb.h"
#include "core/data/GameClock.h"
#include "league/association/Associations.h"

int secondOfDay() {
    const GameClock& clock = GameClock::getInstance();
    return clock.now(GameClock::NT_HOUR) * 3600 + clock.now(GameClock::NT_MINUTE) * 60 +
           clock.now(GameClock::NT_SECOND);
}

std::vector<FightSide> fightSides(const google::protobuf::RepeatedPtrField<proto::AssnBattleInfo>& fights,
                                  const LeagueInfo& leagues) {
    std::vector<FightSide> sides;
    for (const proto::AssnBattleInfo& fight : fights) {
        const auto members = leagues.members.find(fight.assn());
        sides.push_back({.leagueId = fight.assn(),
                         .name = readAssociation(fight.assn()).name,
                         .members = members == leagues.members.end() ? "" : members->second,
                         .people = fight.people(),
                         .win = fight.win(),
                         .hasWon = fight.result() == 1});
    }
    return sides;
}

std::optional<FightPairing> pairingOf(const std::vector<FightSide>& sides, const std::string& ownLeagueId) {
    if (sides.size() < 2) return std::nullopt;
    if (sides[0].leagueId == ownLeagueId) return FightPairing{sides[0], sides[1]};
    return FightPairing{sides[1], sides[0]};
}
