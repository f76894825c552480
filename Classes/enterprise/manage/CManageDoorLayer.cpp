#include "enterprise/manage/CManageDoorLayer.h"

#include "core/modules/ModuleId.h"
#include "core/ui/MoveUFOAction.h"
#include "enterprise/manage/CManageModuleFacade.h"

bool CManageDoorLayer::init() {
    if (!DoorLayer::init(ModuleId::Manage, "CompanyDoorUI.json")) return false;
    onTap("btn_enterCompany", [this] { notify(ManageNote::GetCompany); });
    addShips(*this, Ships::Both, "tree_3");
    return true;
}
