/*
 * Reads the rescue's tasks, enemies and bosses from the configuration and keeps the state of a
 * run. rescueTaskFor picks the task by the robot's level, begin forms the squad, advance takes
 * over the stage and the boss, and dismiss removes a member.
 */
#include "combat/duplicate/RescueRun.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "engine/sdk/AnalyticsSdk.h"

namespace {

QVJson table(const char* part) {
    return ConfigManager::getInstance().getConfig(Res::DATA_SYS_BOSS_JSON).getSubDictionary(part);
}

// The first id in the list that the table knows gives the name. If none is known the result is
// empty, and story then leaves the description as it is instead of cutting the placeholders out.
std::string firstBossOf(const std::string& ids) {
    const QVJson bosses = table("boss");
    for (const std::string& id : StringUtil::splitStr(ids, ","))
        if (const QVJson boss = bosses.getSubDictionary(id)) return boss.getItemStringValue("name");
    return {};
}

}  // namespace

std::string RescueTask::place() const {
    const auto end = description.find('\n');
    return end == std::string::npos ? "" : description.substr(0, end);
}

std::string RescueTask::story() const {
    if (firstBoss.empty()) return description;
    const std::string named = StringUtil::m_replace(description, "npc", firstBoss, -1);
    return StringUtil::m_replace(named, "NPC", firstBoss, -1);
}

// Keeps the last task whose level the robot reaches and stops at the first that is too high, so
// the table must list them by rising armorlevel; rows of level 0 are passed over. With tasks at
// 10, 20 and 30, a robot of level 25 gets the one at 20, which suits levels 20 to 29. A task at 95
// would end at 100, not 104. A robot below the first task gets an empty one.
RescueTask rescueTaskFor(int robotLevel) {
    constexpr int LevelsOfATask = 10, TopLevel = 100;
    const QVJson tasks = table("fbinfo");
    QVJson suitable;
    for (const std::string& key : tasks.getAllMemberNames()) {
        const QVJson task = tasks.getSubDictionary(key);
        const int level = task.getItemIntValue("armorlevel");
        if (level > robotLevel) break;
        if (level != 0) suitable = task;
    }
    if (!suitable) return {};
    const int level = suitable.getItemIntValue("armorlevel");
    return {.id = suitable.getItemIntValue("id"),
            .name = suitable.getItemStringValue("name"),
            .description = suitable.getItemStringValue("info"),
            .firstBoss = firstBossOf(suitable.getItemStringValue("bossid")),
            .minLevel = level,
            .maxLevel = std::min(level + LevelsOfATask - 1, TopLevel)};
}

std::vector<std::string> enemiesOf(int taskId) {
    std::vector<std::string> names;
    const QVJson enemies = table("fbnpc");
    for (const std::string& key : enemies.getAllMemberNames()) {
        const QVJson enemy = enemies.getSubDictionary(key);
        if (enemy.getItemIntValue("fbid") == taskId) names.push_back(enemy.getItemStringValue("npcname"));
    }
    return names;
}

std::string enemyName(int taskId, int number) {
    const auto names = enemiesOf(taskId);
    // Numbers start at 1 and the vector at 0, so enemy 2 is names[1].
    return number > 0 && number <= static_cast<int>(names.size()) ? names[number - 1] : "";
}

void RescueRun::begin(const std::vector<SquadMember>& friends, const std::string& analyticsName) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    // Assigned rather than added to, so nobody stays from an earlier squad. The player must come
    // first, as the leader.
    squad = {{player->name, player->avatar, player->level, player->armorInfo.level}};
    squad.insert(squad.end(), friends.begin(), friends.end());
    AnalyticsSdk::event(analyticsName, {{"playname", player->name}});
    feature::reportTask(TaskEvent::WentToARescue);
}

void RescueRun::advance(int newStage, int bossId) {
    stage = newStage;
    // An id that the table doesn't know changes only the stage; the boss named before stays.
    if (const QVJson met = table("boss").getSubDictionary(bossId))
        boss = {met.getItemStringValue("name"), met.getItemStringValue("info")};
}

void RescueRun::dismiss(const std::string& name) {
    // Only the first member of that name goes, and an unknown name changes nothing.
    const auto found = std::ranges::find(squad, name, &SquadMember::name);
    if (found != squad.end()) squad.erase(found);
}
