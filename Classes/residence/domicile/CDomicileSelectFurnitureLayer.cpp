#include "residence/domicile/CDomicileSelectFurnitureLayer.h"

#include <algorithm>

#include "core/constants/NetCode.h"
#include "core/data/LanguageManager.h"
#include "core/model/CItem.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeCode.h"
#include "core/modules/PipeManager.h"
#include "engine/services/NotificationCenter.h"
#include "residence/domicile/CDomicileModuleFacade.h"
#include "residence/shared/Offer.h"
#include "shell/misc/MiscData.h"

bool CDomicileSelectFurnitureLayer::init() {
    if (!HomeScreen::init("SelectFurnitureListPage.json")) return false;
    // The furniture in the house has changed.
    onTap(
        "backButton", [this] { notify(DomicileNote::GetFurniture); }, feature::Sound::None);
    return true;
}

void CDomicileSelectFurnitureLayer::onEnter() {
    FurnitureScreen::onEnter();
    engine::NotificationCenter::instance().add(weak_from_this(), NetCode::G_ITEM_LIST,
                                               [this](engine::AnyRef items) { displayTable(items); });
    constexpr int Furniture = 1;
    const ItemListQuery query{.itemType = Furniture, .subtypes = {}};
    PipeManager::getInstance().sendMessage(PipeCode::P_GET_ITEM_LIST, &query);
}

void CDomicileSelectFurnitureLayer::onExit() {
    engine::NotificationCenter::instance().removeAll(this);
    FurnitureScreen::onExit();
}

void CDomicileSelectFurnitureLayer::displayTable(engine::AnyRef items) {
    const auto* list = items.as<const std::vector<CItem>>();
    if (!list) return;
    engine::NotificationCenter::instance().removeAll(this);  // later lists are for other screens
    for (const CItem& item : *list) pieces_.push_back({item.id, item.itemId});
    if (pieces_.empty())
        offerModule("PROMPT_DEPOSIT_NOT_EXTRA_GRID", "BUTTON_NAME_GOTO_PROCUREMENT", ModuleId::Mall);
    reloadList();
}

void CDomicileSelectFurnitureLayer::reloadList() {
    fillFurniture("SelectFurnitureListItem.json", "addButton", pieces_,
                  [this](const std::string& id) { useItem(id); });
    feature::closeWait();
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
              [module] {
                  PipeManager::getInstance().startUpModule(module);
                  PipeManager::getInstance().removeModule(ModuleId::Domicile);
              });
}

void CDomicileSelectFurnitureLayer::useItemResponse() {
    const auto used = std::ranges::find(pieces_, selected_, &Piece::id);
    if (used == pieces_.end()) return;
    pieces_.erase(used);
    ++home().furniture;
    --home().bag;
    reloadList();
}
