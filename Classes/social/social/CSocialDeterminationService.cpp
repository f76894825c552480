#include "social/social/CSocialDeterminationService.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"

bool CSocialDeterminationService::socialHouseJudge() {
    constexpr int LargestSingleFlat = 5;
    const auto player = DataSource::getInstance().getPlayer();
    return player && player->houses > LargestSingleFlat;
}

bool CSocialDeterminationService::socialCommunicateEnoughJudge() {
    const auto player = DataSource::getInstance().getPlayer();
    return player && player->communicate_attr > TalkRequired;
}

bool CSocialDeterminationService::socialMoneyEnoughJudge(int event) {
    const auto player = DataSource::getInstance().getPlayer();
    const QVJson row =
        ConfigManager::getInstance().getConfig(Res::DATA_SOCIAL_ACTIVITY_JSON).getSubDictionary(event);
    return !row || (player && player->gold >= row.getItemIntValue("money"));
}

bool CSocialDeterminationService::socialCountJudge() {
    const auto player = DataSource::getInstance().getPlayer();
    return player && player->socialCount > 0;
}

bool CSocialDeterminationService::socialCohabitationJudge(const std::string& npcId) {
    constexpr int BestFriends = 8;
    const auto player = DataSource::getInstance().getPlayer();
    const auto npc = DataSource::getInstance().getNpc(npcId);
    return player && npc && player->getRelationship(*npc).level > BestFriends;
}

bool CSocialDeterminationService::socialSameEventJudge(const std::string& npcId, const std::string& buffId,
                                                       const std::string& itemId) {
    const auto npc = DataSource::getInstance().getNpc(npcId);
    return !npc || !npc->hasBuff(buffId, itemId);
}
