#include "residence/house/CDomicileInitializeLayer.h"

#include "core/modules/ModuleId.h"
#include "core/ui/MoveUFOAction.h"

bool CDomicileInitializeLayer::init() {
    if (!DoorLayer::init(ModuleId::House, "BuyHouseDoor.json")) return false;
    onQuietTap("BuyButton", [this] { enter(Deal::Buy, HouseNote::ShowForSale, "BuyHouseAnimation"); });
    onQuietTap("HireButton", [this] {
        feature::continueGuide();
        enter(Deal::Rent, HouseNote::ShowForRent, "HireHouseAnimation");
    });
    addShips(*this, Ships::Passing);
    return true;
}

void CDomicileInitializeLayer::enter(Deal deal, int houses, const char* introduction) {
    if (area_ > 0)
        notify(houses, &area_);
    else
        notify(HouseNote::ShowAreas, &deal);
    feature::showIntro(introduction, 1);
}
