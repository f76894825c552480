/*
 * Opens the given popup, whose button starts the business district at the chosen way and then
 * removes the patrols' module.
 */
#include "combat/duplicate/TiredPrompt.h"

#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"

bool TiredPrompt::init() {
    if (!Screen::init() || !openPopup(layout_, [this] { removeFromParent(); })) return false;
    // The way is copied, so the callback needs nothing of the prompt itself.
    onTap("btn_cost", [way = way_] {
        PipeManager::getInstance().startUpModule(ModuleId::CBD, way);
        PipeManager::getInstance().removeModule(ModuleId::Duplicate);
    });
    return true;
}
