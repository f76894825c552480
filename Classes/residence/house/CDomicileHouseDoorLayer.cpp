#include "residence/house/CDomicileHouseDoorLayer.h"

#include "Houses.pb.h"
#include "core/feature/Texts.h"

using feature::languageText;

namespace {

constexpr int FirstAreaTag = 800;

struct Area {
    const char* title;
    const char* picture;
    const char* description;
};
constexpr Area Areas[] = {
    {"COMPANY_EAST", "select_area1.png", "AREA_DESC_1"},
    {"COMPANY_WEST", "select_area3.png", "AREA_DESC_2"},
    {"COMPANY_NORTH", "select_area4.png", "AREA_DESC_3"},
    {"COMPANY_SOUTH", "select_area2.png", "AREA_DESC_4"},
};

}  // namespace

bool CDomicileHouseDoorLayer::init() {
    if (!Screen::init() || !load("SelectAraeLayer.json")) return false;
    for (std::size_t area = 1; area <= std::size(Areas); ++area)
        onQuietTap("areaButton" + std::to_string(area),
                   [this](engine::Widget& button) { promptDialog(button.tag - FirstAreaTag); });
    return true;
}

void CDomicileHouseDoorLayer::promptDialog(int area) {
    if (area < 1 || area > static_cast<int>(std::size(Areas))) return;
    const auto dialog = openPopup("ConfirmSelectAreaDialog.json");
    if (!dialog) return;
    chosenArea_ = area;
    const Area& looks = Areas[area - 1];
    dialog.text("LabelTitle", languageText(looks.title))
        .text("LabelDescription", languageText(looks.description))
        .onQuietTap("confirmButton", [this] { choose(); });
    if (const auto picture = dialog->find<engine::ImageView>("AreaImg")) picture->loadFrame(looks.picture);
    notify(HouseNote::GetAreaInfo, &chosenArea_);
}

void CDomicileHouseDoorLayer::setAreaVal(const proto::GetAreaInfoResponseData& info) {
    feature::setText(this, "LabelNumberCount",
                     languageText("DOMICILE_HOUSE_DOOR_INHABITANTS_VAL", info.persons()));
    feature::setText(this, "LabelCompanyCount",
                     languageText("DOMICILE_HOUSE_DOOR_STORES_VAL", info.enterprises()));
}

void CDomicileHouseDoorLayer::choose() {
    if (deal_ == Deal::Buy) {
        notify(HouseNote::ShowForSale, &chosenArea_);
        return;
    }
    notify(HouseNote::ShowForRent, &chosenArea_);
    feature::continueGuide();
}
