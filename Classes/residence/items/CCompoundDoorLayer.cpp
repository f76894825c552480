#include "residence/items/CCompoundDoorLayer.h"

#include "core/modules/ModuleId.h"
#include "residence/domicile/CDomicileModuleFacade.h"

bool CCompoundDoorLayer::init() {
    if (!DoorLayer::init(ModuleId::Domicile, "DomicileSynthesisDoorUI.json")) return false;
    onQuietTap("backButton", [this] { onClickLeftButton(); });
    onQuietTap("cardButton", [this] { notify(DomicileNote::ShowCardSynthesis); });
    onQuietTap("crystalsButton", [this] { notify(DomicileNote::ShowCrystalSynthesis); });
    feature::setShown(find<engine::Widget>("textBoxLable1"), false);
    bindHome(ModuleId::Domicile);
    return true;
}

void CCompoundDoorLayer::onClickLeftButton() {
    notify(DomicileNote::GetCounts);
}
