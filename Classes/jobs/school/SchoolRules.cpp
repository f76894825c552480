#include "jobs/school/SchoolRules.h"

#include "core/data/StringUtil.h"
#include "core/feature/PlayerRules.h"
#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"

bool mayStudyToday() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return false;
    if (!feature::hasStudiedToday(*player)) return true;
    feature::showPrompt("SKILL_STUDY_LIMIT");
    return false;
}

std::vector<StudyStatus> studyStatuses(const QVJson& table) {
    std::vector<StudyStatus> statuses;
    for (const std::string& id : table.getAllMemberNames()) {
        const QVJson row = table.getSubDictionary(id);
        statuses.push_back({
            .id = StringUtil::getIntValue(id),
            .name = row.getItemStringValue("name"),
            .attribute = row.getItemIntValue("att_type"),
            .change = row.getItemIntValue("att_value"),
            .gain = row.getItemIntValue("up_rate"),
            .level = row.getItemIntValue("req_level"),
            .diamonds = row.getItemIntValue("need_diamond"),
        });
    }
    return statuses;
}

SkillProgress skillProgress(int value, int scoreMax) {
    if (scoreMax == 0) return {std::to_string(value)};
    return {std::to_string(value) + "/" + std::to_string(scoreMax),
            static_cast<int>(static_cast<long long>(value) * 100 / scoreMax)};
}
