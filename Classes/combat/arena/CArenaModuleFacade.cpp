#include "combat/arena/CArenaModuleFacade.h"

#include "combat/arena/ArenaMediators.h"
#include "combat/arena/ArenaProxies.h"
#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"

namespace {

using feature::RequestCommand;

using CArenaStartUpCommand =
    feature::StartUpCommand<ArenaNote::ShowDoor, CArenaRequestProxy, CArenaResponseProxy, CArenaDoorMediator,
                            CArenaQualifyingMediator, CArenaChampionshipMediator>;
using CArenaAddChallengeTimesCountCommand = RequestCommand<&CArenaRequestProxy::doAddChallengeTimesCountReq>;
using CArenaAddChallengeTimesCommand = RequestCommand<&CArenaRequestProxy::doAddChallengeTimesReq>;
using CArenaGetPlayerRankingInfoCommand = RequestCommand<&CArenaRequestProxy::doGetPlayerRankingInfoReq>;
using CArenaClearCDTimeCommand = RequestCommand<&CArenaRequestProxy::doClearCDTimeReq>;
using CArenaReceiveRewardCommand = RequestCommand<&CArenaRequestProxy::doReceiveRewardReq>;
using CArenaGetChampionshipInfoCommand = RequestCommand<&CArenaRequestProxy::doGetChampionshipInfoReq>;
using CArenaChampionshipVSInfoCommand = RequestCommand<&CArenaRequestProxy::doGetChampionshipVSInfoReq>;
using CArenaChallengeOKCommand = RequestCommand<&CArenaRequestProxy::doChallengeOKReq>;
using CArenaChallengeFightRecordCommand = RequestCommand<&CArenaRequestProxy::doGetChallengeFightRecordReq>;

}  // namespace

const ModuleTable& CArenaModuleFacade::table() {
    static const ModuleTable table{
        .id = ModuleId::Arena,
        .commands =
            {
                command<CArenaStartUpCommand>(ModuleId::Arena),
                command<CArenaAddChallengeTimesCountCommand>(ArenaNote::GetBoughtChallenges),
                command<CArenaAddChallengeTimesCommand>(ArenaNote::BuyChallenge),
                command<CArenaGetPlayerRankingInfoCommand>(ArenaNote::GetLadder),
                command<CArenaClearCDTimeCommand>(ArenaNote::ClearCooldown),
                command<CArenaReceiveRewardCommand>(ArenaNote::ReceiveReward),
                command<CArenaGetChampionshipInfoCommand>(ArenaNote::GetChampions),
                command<CArenaChampionshipVSInfoCommand>(ArenaNote::GetPairings),
                command<CArenaChallengeOKCommand>(ArenaNote::Challenge),
                command<CArenaChallengeFightRecordCommand>(ArenaNote::GetFightRecords),
            },
        .pipes = {PipeCode::P_RANKING_BATTLE_ADD_COUNT_RES, PipeCode::P_CLEAR_CD_TIME_RES,
                  PipeCode::P_RECEIVE_REWARD_RES, PipeCode::P_CHALLENGE_OK_RES},
    };
    return table;
}
