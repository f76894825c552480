#include "residence/domicile/CDomicileSpouseWageLayer.h"

#include <cstdlib>

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "residence/domicile/CDomicileModuleFacade.h"

namespace {

int drawWage() {
    constexpr int Least = 50000, Most = 100000;
    return Least + static_cast<int>(lrand48() % (Most - Least + 1));
}

}  // namespace

bool CDomicileSpouseWageLayer::init() {
    if (!HomeScreen::init("HouseSpouseWagePage.json")) return false;
    onQuietTap("spouse_wage", [this] { notify(DomicileNote::GetCounts); });

    const auto player = DataSource::getInstance().getPlayer();
    const bool hasTwoSpouses = !player->isMarrayMis.empty() && !player->isMarrayNPC.empty();
    const int wage = drawWage() + (hasTwoSpouses ? drawWage() : 0);
    feature::setText(this, "goldLable", wage);
    notify(DomicileNote::ClaimSpouseWage, &wage);
    return true;
}
