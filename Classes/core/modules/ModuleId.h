/*
 * Gives each module a number and, at the same index of moduleFacadeNames, the name of its core.
 * PipeManager checks an id with isValid() before it uses it as an index, and FacadeManager then
 * looks up the factory by that name, so a factory must be registered under exactly the same
 * spelling.
 */
#pragma once

#include <array>
#include <string_view>

// The modules, numbered for good: the number is also the pipe message that starts the module.
namespace ModuleId {

enum : int {
    Login = 1,
    Main = 2,
    Misc = 3,
    Load = 4,
    Domicile = 5,
    House = 6,
    Skill = 7,
    Work = 8,
    Social = 9,
    Scene = 10,
    Company = 11,
    League = 12,
    Club = 13,
    Mall = 14,
    CBD = 15,
    Personal = 16,
    City = 17,
    Manage = 18,
    Jobs = 19,
    Battle = 20,
    Arena = 21,
    Financial = 22,
    Stock = 23,
    Duplicate = 24,
    Mail = 25,
    Explore = 26,
    Chat = 27,
    News = 28,
    Guildhall = 29,
    Fame = 30,
    EscapeGame = 31,
    TVStation = 32,
    Provocative = 33,
    Setting = 34,
    Task = 35,
    Recharge = 36,
    Community = 37,
    // Stands at 38, one past Community, and moves up by itself when a module is added before it.
    End  // below the first pipe message of PipeCode
};

// Zero is refused, as index 0 of the names is only a filler: 1 and 37 pass, 0 and 38 do not.
constexpr bool isValid(int id) {
    return id >= Login && id < End;
}

}  // namespace ModuleId

// The name of each module's core, by module id.
inline constexpr std::array moduleFacadeNames = std::to_array<std::string_view>({
    "",
    "CLoginModuleFacade",
    "CMainModuleFacade",
    "CMiscModuleFacade",
    "CLoadModuleFacade",
    "CDomicileModuleFacade",
    "CHouseModuleFacade",
    "CSkillModuleFacade",
    "CWorkModuleFacade",
    "CSocialModuleFacade",
    "CSceneModuleFacade",
    "CCompanyModuleFacade",
    "CLeagueModuleFacade",
    "CClubModuleFacade",
    "CMallModuleFacade",
    "CCBDModuleFacade",
    "CPersonalModuleFacade",
    "CCityModuleFacade",
    "CManageModuleFacade",
    "CJobsModuleFacade",
    "CBattleModuleFacade",
    "CArenaModuleFacade",
    "CFinancialModuleFacade",
    "CStockModuleFacade",
    "DuplicateModuleFacde",
    "CMailModuleFacade",
    "CExploreModuleFacade",
    "CChatModuleFacade",
    "CNewsModuleFacade",
    "CGuildhallModuleFacade",
    "CFameModuleFacade",
    "CEscapeGameModuleFacade",
    "CTVStationModuleFacade",
    "CProvocativeModuleFacade",
    "CSettingModuleFacade",
    "CTaskModuleFacade",
    "CRechargeModuleFacade",
    "CCommunityModuleFacade",
});
// 37 names and the empty first one make 38. This compares only the counts; the order has to match
// the enum by hand.
static_assert(moduleFacadeNames.size() == ModuleId::End);
