#include "residence/domicile/CDomicileMoreHousingLayer.h"

#include <algorithm>
#include <functional>

#include "core/feature/Lists.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "residence/domicile/CDomicileModuleFacade.h"

namespace {

constexpr int FirstRowTag = 700;

void markRow(const engine::ListView& list, int tag) {
    for (int index = 0; index < list.itemCount(); ++index) {
        const auto row = list.item(index);
        if (const auto mark = row->find("tapImg")) mark->visible = row->tag == tag;
    }
}

}  // namespace

bool CDomicileMoreHousingLayer::init() {
    if (!HomeScreen::init("MoreHousingPage.json")) return false;
    onQuietTap("backButton", [this] { notify(DomicileNote::GetCounts); });

    std::vector<House> forSale = allHouses();
    const auto forRent =
        std::stable_partition(forSale.begin(), forSale.end(), std::mem_fn(&House::isForSale));
    const std::vector<House> rented(forRent, forSale.end());
    forSale.erase(forRent, forSale.end());

    const House own = findHouse(DataSource::getInstance().getPlayer()->houses);
    fill("sailList", forSale, own.id);
    fill("hairList", rented, own.id);
    display(own);
    return true;
}

void CDomicileMoreHousingLayer::fill(std::string_view name, const std::vector<House>& houses, int ownHouse) {
    int tag = FirstRowTag;
    feature::fillList(*this, name, "MoreHousingItem.json", houses,
                      [&](engine::Widget& row, const House& house) {
                          row.tag = tag++;
                          feature::setText(&row, "houseName", house.name);
                          if (const auto mark = row.find("tapImg")) mark->visible = house.id == ownHouse;
                      });
    const auto list = find<engine::ListView>(name);
    if (!list) return;
    list->onSelect([this, houses](engine::ListView& touched) {
        const int index = touched.selectedIndex();
        if (index < 0 || index >= static_cast<int>(houses.size())) return;
        markRow(touched, FirstRowTag + index);
        display(houses[static_cast<std::size_t>(index)]);
    });
}

void CDomicileMoreHousingLayer::display(const House& house) {
    feature::setText(this, "LabelHouseName", house.name);
    feature::setText(this, "infoLabel1", house.rentText());
    feature::setText(this, "infoLabel2", house.furnitureText());
    feature::setText(this, "infoLabel3", house.bagText());
    feature::setText(this, "descriptionLable", house.info);
}
