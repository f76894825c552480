#include "residence/items/ItemWarehouseLayer.h"

#include <algorithm>

#include "core/feature/Lists.h"
#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "core/ui/WeaponUI.h"
#include "residence/domicile/CDomicileModuleFacade.h"

using feature::setText;

namespace {

// A tab's button has the tag of its item type, counted from here; the crystals have one of their own.
constexpr int FirstTabTag = 900;
enum Tab { All = 0, Weapons = OwnedItem::Equipment, Crystals = 10 };

ItemListQuery queryFor(int tab) {
    if (tab == Weapons) return {.itemType = OwnedItem::Equipment, .subtypes = {1}};
    if (tab == Crystals) return {.itemType = OwnedItem::Equipment, .subtypes = {0}};
    return {.itemType = tab, .subtypes = {}};
}

}  // namespace

bool ItemWarehouseLayer::init() {
    if (!HomeScreen::init("WarehouseListPage.json")) return false;
    const auto goBack = [this] {
        if (fromCommunity_)
            feature::goHome(ModuleId::Domicile);
        else
            notify(DomicileNote::GetCounts);
    };
    onQuietTap("backButton", goBack);
    for (int number = 1; number <= 6; ++number)
        onQuietTap("MenuButton" + std::to_string(number),
                   [this](engine::Widget& button) { showTab(button.tag - FirstTabTag); });
    return true;
}

void ItemWarehouseLayer::onEnter() {
    HomeScreen::onEnter();
    lightTab(All);
    showTab(All);
}

void ItemWarehouseLayer::showTab(int tab) {
    ask(Question::Items, queryFor(tab), [this, tab](const std::vector<CItem>& items) {
        lightTab(tab);
        items_ = OwnedItem::read(items);
        reloadList();
    });
}

void ItemWarehouseLayer::lightTab(int tab) {
    tab_ = tab;
    for (int number = 1; number <= 6; ++number)
        if (const auto button = find<engine::Widget>("MenuButton" + std::to_string(number)))
            button->bright = button->tag != FirstTabTag + tab;
}

void ItemWarehouseLayer::reloadList() {
    feature::fillList(*this, "list", "WarehouseListItem.json", items_,
                      [this](engine::Widget& row, const OwnedItem& item) { fillRow(row, item); });
    setText(this, "subTitleLable", engine::formatText("(%d/%d)", home().bag, home().house.bagPlaces));
}

void ItemWarehouseLayer::fillRow(engine::Widget& row, const OwnedItem& item) {
    const auto picture = row.find<engine::ImageView>("itemImg");
    ResourceUtil::loadImg(picture, item.icon);
    if (picture) picture->setScale(0.7f);
    if (picture && item.type == 0) picture->scaleY = 0.6f;
    setText(&row, "namelTitleLable", item.name);
    setText(&row, "discriptionLable", item.about());
    setText(&row, "itemCountLabel", item.count);
    if (item.type == OwnedItem::Equipment) feature::setShown(row.find<engine::Widget>("numBackImage"), false);
    const auto bind = [&item](const std::shared_ptr<engine::Widget>& widget, auto action) {
        feature::onQuietTap(widget, [action, &item] { action(item); });
    };
    bind(std::static_pointer_cast<engine::Widget>(row.shared_from_this()),
         [this](const OwnedItem& touched) { showDetails(touched); });
    if (!item.isWeapon()) return;
    if (picture) picture->scaleX = 0.6f;  // weapons have wide pictures
    ResourceUtil::setLabelColor(row.find<engine::Label>("namelTitleLable"), std::to_string(item.itemId));
    bind(row.find<engine::Widget>("itemBackImage"),
         [this](const OwnedItem& touched) { askForWeapon(touched.id); });
}

// Some cards are only for the people that they are given to.
bool ItemWarehouseLayer::canBeUsed(const OwnedItem& item) const {
    const auto isCard = [&item](const char* card) {
        const std::string name = feature::languageText(card);
        return !name.empty() && item.name.find(name) != std::string::npos;
    };
    return tab_ == All && !isCard("DETERMINE_CONDITIONS_CARD_FRIEND") &&
           !isCard("DETERMINE_CONDITIONS_CARD_LOVER");
}

void ItemWarehouseLayer::showDetails(const OwnedItem& item) {
    const auto details = openPopup("WarehouseUsegood.json");
    if (!details) return;
    const auto picture = details->find<engine::ImageView>("itemImg");
    ResourceUtil::loadImg(picture, item.icon);
    if (picture) picture->setScale(0.8f);
    details.text("nameLabel", item.name)
        .text("descriptionLabel", item.about())
        .text("sellGoldValueLable", item.sellGold);
    if (item.type == OwnedItem::Equipment)
        ResourceUtil::setLabelColor(details->find<engine::Label>("nameLabel"), std::to_string(item.itemId));

    const auto offer = [this, &details](const char* button, bool possible, std::function<void()> action) {
        details.onQuietTap(button, [this, action = std::move(action)] {
            closePopup();
            if (action) action();
        });
        feature::setUsable(details->find<engine::Widget>(button), possible);
    };
    offer("useButton1", canBeUsed(item), [this, id = item.id] { order(DomicileNote::UseItem, id); });
    offer("useButton2", item.canBeSynthesised, [this, item] { synthesise(item); });
    offer("useButton3", true, [this, id = item.id] { order(DomicileNote::SellItem, id); });
    offer("closeButton", true, {});
}

void ItemWarehouseLayer::order(int note, const std::string& itemId) {
    ordered_ = itemId;
    notify(note, &ordered_);
}

void ItemWarehouseLayer::synthesise(const OwnedItem& item) {
    if (item.type == OwnedItem::Equipment)
        notify(DomicileNote::ShowCrystalSynthesis, &item.id);
    else
        notify(DomicileNote::ShowCardSynthesis);
}

void ItemWarehouseLayer::askForWeapon(const std::string& id) {
    ask(Question::Weapon, id, [this](const CArmorChildEntity& weapon) { showWeapon(weapon); });
}

// Only to look at: weapons are changed on the robot.
void ItemWarehouseLayer::showWeapon(const CArmorChildEntity& weapon) {
    const auto card = engine::create<WeaponUI>(weapon, false);
    if (!card) return;
    for (const auto& button : {card->getChangeButton(), card->getEmbButton(), card->getQhButton()})
        feature::setUsable(button, false);
    card->setBackButtonCallback([card = card.get()] { card->removeFromParent(); });
    addChild(card);
}

void ItemWarehouseLayer::pieceLeft(const char* message) {
    const auto item = std::ranges::find(items_, std::exchange(ordered_, {}), &OwnedItem::id);
    if (item == items_.end()) return;
    openPopup("UpUI.json").text("label_up_text", feature::languageText(message));
    if (item->count > 1) {
        --item->count;
    } else {
        items_.erase(item);
        --home().bag;
    }
    reloadList();
}
