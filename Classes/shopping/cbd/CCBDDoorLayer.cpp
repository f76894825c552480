#include "shopping/cbd/CCBDDoorLayer.h"

#include "core/modules/ModuleId.h"
#include "core/platform/MusicManager.h"
#include "core/ui/LevelOpenUtil.h"
#include "core/ui/MoveUFOAction.h"
#include "engine/ui/Layout.h"
#include "shopping/cbd/CCBDModuleFacade.h"

bool CCBDDoorLayer::init() {
    constexpr const char* Layout = "CBDUI.json";
    if (!DoorLayer::init(ModuleId::CBD, Layout)) return false;
    onQuietTap("btn_enterConsum", [this] { enter(); });
    LevelOpenUtil::setLevelTipVisible(find<engine::Widget>("btn_enterConsum"), ELevelOpen::BusinessDistrict);
    engine::playLayoutAnimation(Layout, "Animation0");
    addShips(*this, Ships::Passing, "tree_3");
    return true;
}

void CCBDDoorLayer::enter() {
    if (LevelOpenUtil::isShowLevelTip(ELevelOpen::BusinessDistrict)) return;
    MusicManager::getInstance().playButtonMusic(0);
    notify(CBDNote::GetEnterprises);
}
