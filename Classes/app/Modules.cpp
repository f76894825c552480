#include "combat/arena/CArenaModuleFacade.h"
#include "combat/duplicate/DuplicateModuleFacde.h"
#include "combat/raid/CProvocativeModuleFacade.h"
#include "core/modules/FacadeManager.h"
#include "core/modules/PipeManager.h"
#include "enterprise/company/CCompanyModuleFacade.h"
#include "enterprise/manage/CManageModuleFacade.h"
#include "equipment/personal/CPersonalModuleFacade.h"
#include "explore/explore/CExploreModuleFacade.h"
#include "explore/fame/CFameModuleFacade.h"
#include "explore/guildhall/CGuildhallModuleFacade.h"
#include "jobs/agency/CWorkModuleFacade.h"
#include "jobs/jobs/CJobsModuleFacade.h"
#include "jobs/school/CSkillModuleFacade.h"
#include "league/CLeagueModuleFacade.h"
#include "money/bank/CFinancialModuleFacade.h"
#include "money/casino/CEscapeGameModuleFacade.h"
#include "money/casino/exchange/CRechargeModuleFacade.h"
#include "money/stock/CStockModuleFacade.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/house/CHouseModuleFacade.h"
#include "shell/home/CMainModuleFacade.h"
#include "shell/load/CLoadModuleFacade.h"
#include "shell/login/CLoginModuleFacade.h"
#include "shell/misc/CMiscModuleFacade.h"
#include "shell/news/CNewsModuleFacade.h"
#include "shell/scene/CSceneModuleFacade.h"
#include "shell/setting/CSettingModuleFacade.h"
#include "shopping/cbd/CCBDModuleFacade.h"
#include "shopping/club/CClubModuleFacade.h"
#include "shopping/mall/CMallModuleFacade.h"
#include "social/chat/CChatModuleFacade.h"
#include "social/community/CCommunityModuleFacade.h"
#include "social/mail/CMailModuleFacade.h"
#include "social/social/CSocialModuleFacade.h"
#include "tasks/task/CTaskModuleFacade.h"
#include "tasks/tv/CTVStationModuleFacade.h"

namespace {

struct ModuleEntry {
    int id;
    ModuleFactory factory;
};

template <class ModuleFacade>
ModuleEntry module(int id) {
    return {id, &QVFacade::createClassFunc<ModuleFacade>};
}

}  // namespace

// Here the game learns of its modules. Each is started by its number.
void PipeManager::registerModules() {
    const ModuleEntry modules[] = {
        module<CLoginModuleFacade>(ModuleId::Login),
        module<CMainModuleFacade>(ModuleId::Main),
        module<CMiscModuleFacade>(ModuleId::Misc),
        module<CLoadModuleFacade>(ModuleId::Load),
        module<CDomicileModuleFacade>(ModuleId::Domicile),
        module<CHouseModuleFacade>(ModuleId::House),
        module<CSkillModuleFacade>(ModuleId::Skill),
        module<CWorkModuleFacade>(ModuleId::Work),
        module<CSocialModuleFacade>(ModuleId::Social),
        module<CSceneModuleFacade>(ModuleId::Scene),
        module<CClubModuleFacade>(ModuleId::Club),
        module<CLeagueModuleFacade>(ModuleId::League),
        module<CMallModuleFacade>(ModuleId::Mall),
        module<CCompanyModuleFacade>(ModuleId::Company),
        module<CCBDModuleFacade>(ModuleId::CBD),
        module<CPersonalModuleFacade>(ModuleId::Personal),
        module<CManageModuleFacade>(ModuleId::Manage),
        module<CJobsModuleFacade>(ModuleId::Jobs),
        module<CArenaModuleFacade>(ModuleId::Arena),
        module<CFinancialModuleFacade>(ModuleId::Financial),
        module<CStockModuleFacade>(ModuleId::Stock),
        module<DuplicateModuleFacde>(ModuleId::Duplicate),
        module<CMailModuleFacade>(ModuleId::Mail),
        module<CExploreModuleFacade>(ModuleId::Explore),
        module<CChatModuleFacade>(ModuleId::Chat),
        module<CNewsModuleFacade>(ModuleId::News),
        module<CGuildhallModuleFacade>(ModuleId::Guildhall),
        module<CFameModuleFacade>(ModuleId::Fame),
        module<CEscapeGameModuleFacade>(ModuleId::EscapeGame),
        module<CTVStationModuleFacade>(ModuleId::TVStation),
        module<CProvocativeModuleFacade>(ModuleId::Provocative),
        module<CSettingModuleFacade>(ModuleId::Setting),
        module<CTaskModuleFacade>(ModuleId::Task),
        module<CRechargeModuleFacade>(ModuleId::Recharge),
        module<CCommunityModuleFacade>(ModuleId::Community),
    };
    for (const auto& [id, factory] : modules)
        FacadeManager::getInstance().registerModule(moduleFacadeNames[id], factory);
}
