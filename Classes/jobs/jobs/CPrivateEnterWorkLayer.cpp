#include "jobs/jobs/CPrivateEnterWorkLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/PlayerRules.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "jobs/jobs/CCityWorkProspectsLayer.h"
#include "jobs/jobs/CJobsModuleFacade.h"

bool CPrivateEnterWorkLayer::init() {
    if (!WorkDoor::init("WorkPrivateBeginDoor.json", JobsNote::ShowPrivateCompany)) return false;
    onTap("memberListButton", [this] { notify(JobsNote::GetColleagues); });
    showCompany();
    return true;
}

void CPrivateEnterWorkLayer::showCompany() {
    const auto player = DataSource::getInstance().getPlayer();
    const auto company = player ? DataSource::getInstance().getCorporate(player->id) : nullptr;
    if (!company) return;
    feature::setText(this, "titleLabel", company->enterpriseName);
    feature::setText(this, "companyInfo", company->enterpriseDesc);
    feature::fillText(this, "companyLeavel", company->enterpriseLevel);
    feature::fillText(this, "companyMember", company->persons);
    if (company->shareCert == "0")
        feature::setText(this, "stackValueLable", feature::languageText("WORK_ENTERPRISE_ISNOTUP"));
    else
        feature::fillText(this, "stackValueLable", company->shareCert);

    // The company works with one skill; the player's post is the one that the player has reached in it.
    const QVJson skills = ConfigManager::getInstance().getConfig(Res::DATA_SKILL_JSON);
    const int companySkill = StringUtil::getIntValue(company->skillid);
    skillType_ = skills.getSubDictionary(companySkill).getItemIntValue("type");
    const QVJson post = player->getSKillConfig(skills, skillType_);
    feature::setText(this, "postValueLable", post.getItemStringValue("name"));
    const int salary = feature::PrivateSalaryFactor * post.getItemIntValue("salary");
    feature::fillText(this, "salarayValueLable", post ? std::to_string(salary) : std::string());
}

std::shared_ptr<engine::Node> CPrivateEnterWorkLayer::prospects() {
    return engine::create<CCityWorkPrivateProspectsLayer>();
}
