#include "residence/domicile/CDomicileSelectFurnitureLayer.h"

#include <algorithm>

#include "core/data/LanguageManager.h"
#include "core/feature/Handover.h"
#include "core/model/CItem.h"
#include "core/modules/ModuleId.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/shared/Offer.h"

bool CDomicileSelectFurnitureLayer::init() {
    if (!HomeScreen::init("SelectFurnitureListPage.json")) return false;
    // The furniture in the house has changed.
    onQuietTap("backButton", [this] { notify(DomicileNote::GetFurniture); });
    return true;
}

void CDomicileSelectFurnitureLayer::onEnter() {
    FurnitureScreen::onEnter();
    constexpr int Furniture = 1;
    ask(Question::Items, {.itemType = Furniture, .subtypes = {}},
        [this](const std::vector<CItem>& items) { displayTable(items); });
}

void CDomicileSelectFurnitureLayer::displayTable(const std::vector<CItem>& items) {
    for (const CItem& item : items) pieces_.push_back({item.id, item.itemId});
    if (pieces_.empty())
        offerModule("PROMPT_DEPOSIT_NOT_EXTRA_GRID", "BUTTON_NAME_GOTO_PROCUREMENT", ModuleId::Mall);
    reloadList();
}

void CDomicileSelectFurnitureLayer::reloadList() {
    fillFurniture("SelectFurnitureListItem.json", "addButton", pieces_,
                  [this](const std::string& id) { useItem(id); });
}

void CDomicileSelectFurnitureLayer::useItem(const std::string& id) {
    if (!home().hasFurniturePlace()) {
        offerModule("PROMPT_HOME_NUMBER_FULL", "BUTTON_NAME_HIRE_PURCHASE_HOUSES", ModuleId::House);
        return;
    }
    selected_ = id;
    notify(DomicileNote::UseItem, &selected_);
}

void CDomicileSelectFurnitureLayer::offerModule(const char* body, const char* button, int module) {
    const LanguageManager& language = LanguageManager::getInstance();
    showOffer(*this,
              {language.getValue("PROMPT_CAN_NOT_ADDITIONS"), language.getValue(body),
               language.getValue(button), 170},
              [this, module] { feature::leaveFor(shared_from_this(), ModuleId::Domicile, module); });
}

void CDomicileSelectFurnitureLayer::useItemResponse() {
    const auto used = std::ranges::find(pieces_, selected_, &Piece::id);
    if (used == pieces_.end()) return;
    pieces_.erase(used);
    ++home().furniture;
    --home().bag;
    reloadList();
}
