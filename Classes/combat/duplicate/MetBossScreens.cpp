/*
 * Loads a boss's layout and sends ShowLeader when its timer runs out; if the layout fails to load,
 * no timer starts.
 */
#include "combat/duplicate/MetBossScreens.h"

#include "combat/duplicate/DuplicateModuleFacde.h"
#include "engine/ui/Layout.h"

bool MetBossScreen::init(const std::string& layout) {
    if (!Screen::init() || !load(layout)) return false;
    once("challenge", 3, [this] { notify(DuplicateNote::ShowLeader); });
    return true;
}

bool CDuplicateMetBigBossLayer::init() {
    constexpr const char* Layout = "DuplicatecopyMetBigBoss.json";
    if (!MetBossScreen::init(Layout)) return false;
    // The animation belongs to the layout, so it starts only after that has loaded.
    engine::playLayoutAnimation(Layout, "Animation0");
    return true;
}
