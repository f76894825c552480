#include "jobs/jobs/CCityWorkLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "jobs/jobs/CCityWorkProspectsLayer.h"
#include "jobs/jobs/CJobsModuleFacade.h"

bool CCityWorkLayer::init() {
    if (!WorkDoor::init("WorkBeginDoor.json", JobsNote::ShowCityCompany)) return false;
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return false;

    // Each of the city's enterprises lives from one skill, whose number is its id.
    ConfigManager& tables = ConfigManager::getInstance();
    skillType_ = StringUtil::getIntValue(player->work);
    const QVJson post = player->getSKillConfig(tables.getConfig(Res::DATA_SKILL_JSON), skillType_);
    const QVJson enterprise = tables.getConfig(Res::DATA_CITY_ENTERPRISE_JSON).getSubDictionary(player->work);

    int scoreMax = post.getItemIntValue("score_max");
    if (scoreMax == 0) scoreMax = player->getSkillValue(skillType_);  // the highest post has no end

    feature::setText(this, "titleLabel", enterprise.getItemStringValue("name"));
    feature::setText(
        this, "PostValueLable",
        post.getItemStringValue("name") + feature::languageText("WORK_DOOR_CURRENTPOSITION_VALUE",
                                                                player->getAttrValue(skillType_), scoreMax));
    feature::setText(this, "goldValueLable",
                     feature::languageText("WORK_DOOR_BASESALARY_VALUE", post.getItemIntValue("salary")));
    return true;
}

std::shared_ptr<engine::Node> CCityWorkLayer::prospects() {
    return engine::create<CCityWorkProspectsLayer>();
}
