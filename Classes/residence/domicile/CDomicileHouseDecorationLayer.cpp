#include "residence/domicile/CDomicileHouseDecorationLayer.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/LanguageManager.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/domicile/FurnitureEffects.h"
#include "residence/shared/Offer.h"

bool CDomicileHouseDecorationLayer::init() {
    if (!HomeScreen::init("FurnitureListPage.json")) return false;
    onQuietTap("backButton", [this] { notify(DomicileNote::GetCounts); });
    onQuietTap("addButton", [this] { notify(DomicileNote::ShowFurnitureChoice); });
    reloadList();
    return true;
}

void CDomicileHouseDecorationLayer::reloadList() {
    std::vector<Piece> pieces;
    for (const proto::Goods& piece : furniture_.items()) pieces.push_back({piece.id(), piece.itemid()});
    fillFurniture("FurnitureListItem.json", "removeButton", pieces,
                  [this](const std::string& id) { inputStorage(id); });
    showGains();
}

void CDomicileHouseDecorationLayer::showGains() {
    const QVJson effects = ConfigManager::getInstance().getConfig(Res::DATA_FURNITUREEFFECT_JSON);
    AttributeGains total{};
    for (const proto::Goods& piece : furniture_.items()) {
        const AttributeGains gains = attributeGains(piece, effects);
        std::ranges::transform(total, gains, total.begin(), std::plus());
    }
    // The screen has an order of its own.
    int label = 0;
    for (const std::size_t attribute : {1, 2, 4, 6, 3, 5})
        feature::setText(this, "propertLabel_" + std::to_string(++label), std::to_string(total[attribute]));
}

void CDomicileHouseDecorationLayer::inputStorage(const std::string& id) {
    if (home().hasBagPlace()) {
        selected_ = id;
        notify(DomicileNote::SendToBag, &selected_);
        return;
    }
    const LanguageManager& language = LanguageManager::getInstance();
    showOffer(*this,
              {language.getValue("DOMICILE_INPUT_STORAGE_FAILED_TITLE"),
               language.getValue("PROMPT_DEPOSIT_PLAID_NUMBER_FULL"),
               language.getValue("BUTTON_NAME_FINISH_DESPOSIT_PLAID"), 210},
              [this] { notify(DomicileNote::ShowWarehouse); });
}

void CDomicileHouseDecorationLayer::reloadPage() {
    auto& pieces = *furniture_.mutable_items();
    const auto moved = std::ranges::find(pieces, selected_, [](const auto& piece) { return piece.id(); });
    if (moved == pieces.end()) return;
    pieces.erase(moved);
    --home().furniture;
    ++home().bag;
    reloadList();
}
