#include "combat/duplicate/MetBossScreens.h"

#include "combat/duplicate/DuplicateModuleFacde.h"
#include "engine/ui/Layout.h"

bool MetBossScreen::init(const std::string& layout) {
    if (!Screen::init() || !load(layout)) return false;
    once("challenge", 3, [this] { notify(DuplicateNote::ShowLeader); });
    return true;
}

bool CDuplicateMetBigBossLayer::init() {
    constexpr const char* layout = "DuplicatecopyMetBigBoss.json";
    if (!MetBossScreen::init(layout)) return false;
    engine::playLayoutAnimation(layout, "Animation0");
    return true;
}
