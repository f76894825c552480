/*
 * Turns rows of the house table into House values and words their figures for the screens. Both
 * lookups ask ConfigManager for the table on each call and share readHouse, so a column is mapped
 * to its field in one place only.
 */
#include "residence/shared/House.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "engine/base/Format.h"
#include "engine/ui/Widgets.h"

namespace {

House readHouse(const QVJson& row) {
    House house;
    house.id = row.getItemIntValue("id");
    house.name = row.getItemStringValue("name");
    house.info = row.getItemStringValue("info");
    house.people = row.getItemIntValue("people_num");
    house.rent = row.getItemIntValue("rent");
    house.furniturePlaces = row.getItemIntValue("furniture_num");
    house.bagPlaces = row.getItemIntValue("bag_size");
    return house;
}

}  // namespace

std::string House::rentText() const {
    const char* key = isForSale() ? "LABEL_RENT_EVERYDAY" : "LABEL_BUY_EVERYDAY";
    return feature::languageText(key, rent);
}

std::string House::furnitureText() const {
    return feature::languageText("LABEL_FITMENT_PUTTING") + std::to_string(furniturePlaces);
}

std::string House::bagText() const {
    return feature::languageText("LABLE_BUY_HIRE_HOUSE_ITEM_COUNT", bagPlaces);
}

std::vector<House> allHouses() {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_HOUSE_JSON);
    std::vector<House> houses;
    // A key whose entry gives no row is left out, so the list can be shorter than the table. The
    // order is that of the member names; nothing is sorted here.
    for (const std::string& key : table.getAllMemberNames())
        if (const QVJson row = table.getSubDictionary(key)) houses.push_back(readHouse(row));
    return houses;
}

// Unlike in allHouses, a missing row isn't tested for: it goes through readHouse like any other.
House findHouse(int id) {
    return readHouse(ConfigManager::getInstance().getConfig(Res::DATA_HOUSE_JSON).getSubDictionary(id));
}

void showHousePicture(const std::shared_ptr<engine::ImageView>& image, int number) {
    if (image) image->loadFile(engine::formatText(Res::HOUSE_BG_FORMAT_R, number));
}
