/*
 * Wires the module together: it pairs notes with the commands that handle them and lists the pipe
 * codes the module names for itself. The start-up command is given the mediators and proxies along
 * with ShowPage. Each of the other commands is bound at compile time to one method of
 * CPersonalRequestProxy, so a screen only sends a note and needs no knowledge of the proxy.
 */
#include "equipment/personal/CPersonalModuleFacade.h"

#include "core/feature/RequestCommand.h"
#include "core/feature/StartUpCommand.h"
#include "equipment/personal/PersonalMediators.h"
#include "equipment/personal/PersonalProxies.h"

namespace {

using CPersonalStartUpCommand =
    feature::StartUpCommand<PersonalNote::ShowPage, CPersonalMediator, CPersonalRobotUpgradeMediator,
                            CPersonalWeaponInlayMediator, CPersonalRequestProxy, CPersonalResponseProxy,
                            CPersonalRobotMediator, CPersonalWeaponMediator, CPersonalWeaponChangeMediator,
                            CPersonalStrengArmsMediator>;
using CPersonalArmorUpGradeCommand = feature::RequestCommand<&CPersonalRequestProxy::doArmorUpGradeReq>;
using CPersonalEquipChangeReqCommand = feature::RequestCommand<&CPersonalRequestProxy::doEquipChangeReq>;
using CPersonalEquipIntensifyReqCommand =
    feature::RequestCommand<&CPersonalRequestProxy::doEquipIntensifyReq>;
using CPeraonalCrystalSetReqCommand = feature::RequestCommand<&CPersonalRequestProxy::doCrystalSetReq>;
using CPersonalCrystalMoveReqCommand = feature::RequestCommand<&CPersonalRequestProxy::doCrystalMoveReq>;
using CPersonalEquipMoveReqCommand = feature::RequestCommand<&CPersonalRequestProxy::doEquipMoveReq>;
using CPersonalMiracleStoneReqCommand = feature::RequestCommand<&CPersonalRequestProxy::doMiracleStoneReq>;

}  // namespace

// An alias above has no effect until it is paired with a note here, so a new request needs both.
// The body that a screen sends has to be of the type that PersonalNote states for the note, as a
// body travels as a bare pointer.
const ModuleTable& CPersonalModuleFacade::table() {
    // Built on the first call and kept until the program ends, so callers may hold the reference.
    // Designated initializers must follow the order in which ModuleTable declares its fields.
    static const ModuleTable table{
        .id = ModuleId::Personal,
        .commands =
            {
                command<CPersonalStartUpCommand>(ModuleId::Personal),
                command<CPersonalArmorUpGradeCommand>(PersonalNote::UpgradeRobot),
                command<CPersonalEquipChangeReqCommand>(PersonalNote::ChangeWeapon),
                command<CPersonalEquipIntensifyReqCommand>(PersonalNote::StrengthenWeapon),
                command<CPeraonalCrystalSetReqCommand>(PersonalNote::SetCrystal),
                command<CPersonalCrystalMoveReqCommand>(PersonalNote::MeltCrystal),
                command<CPersonalEquipMoveReqCommand>(PersonalNote::MoveWeapons),
                command<CPersonalMiracleStoneReqCommand>(PersonalNote::PutStoneIn),
            },
        .pipes = {PipeCode::P_ARMOR_UP_GRADE_RES, PipeCode::P_EQUIP_CHANGE_RES,
                  PipeCode::P_EQUIP_INTENSIFY_RES, PipeCode::P_CRYSTAL_MOVE_RES, PipeCode::P_CRYSTAL_SET_RES,
                  PipeCode::P_EQUIP_INTERCHANGE_RES},
    };
    return table;
}
