/*
 * Wires the buttons of a workplace. Work of either kind goes through the facade to
 * CCityWorkMediator, which opens the choice of status.
 */
#include "jobs/jobs/WorkDoor.h"

#include "core/modules/ModuleId.h"
#include "core/mvc/Facade.h"
#include "jobs/jobs/JobsMediators.h"

bool WorkDoor::init(const std::string& layout, int entranceNote) {
    if (!DoorLayer::init(ModuleId::Jobs, layout)) return false;
    entranceNote_ = entranceNote;
    bindHome(ModuleId::Jobs);
    onTap("backButton", [this] { onClickLeftButton(); });
    onTap("beginWorkBut", [this] { workNowEventCallBack(); });
    onTap("leanerLable", [this] {
        if (const auto screen = prospects()) addChild(screen);
    });
    return true;
}

void WorkDoor::workNowEventCallBack() {
    const auto linked = mediator();
    // Without a linked mediator or a registered CCityWorkMediator the tap does nothing. skillType_
    // is read at the tap, not in init.
    if (const auto work = linked ? linked->getFacade().mediator<CCityWorkMediator>() : nullptr)
        work->beginWork(*this, skillType_);
}
