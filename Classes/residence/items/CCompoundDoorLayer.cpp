#include "residence/items/CCompoundDoorLayer.h"

#include "core/modules/ModuleId.h"
#include "residence/domicile/CDomicileModuleFacade.h"

using feature::Sound;

bool CCompoundDoorLayer::init() {
    if (!DoorLayer::init(ModuleId::Domicile, "DomicileSynthesisDoorUI.json")) return false;
    onTap(
        "backButton", [this] { onClickLeftButton(); }, Sound::None);
    onTap(
        "cardButton", [this] { notify(DomicileNote::ShowCardSynthesis); }, Sound::None);
    onTap(
        "crystalsButton", [this] { notify(DomicileNote::ShowCrystalSynthesis); }, Sound::None);
    feature::setShown(find<engine::Widget>("textBoxLable1"), false);
    bindHome(ModuleId::Domicile);
    return true;
}

void CCompoundDoorLayer::onClickLeftButton() {
    notify(DomicileNote::GetCounts);
}
