#include "equipment/personal/CWeaponInlayCrystallLayer.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Lists.h"
#include "core/feature/Texts.h"
#include "core/ui/ResourceUtil.h"
#include "core/ui/WeaponDetails.h"
#include "engine/base/Log.h"
#include "equipment/personal/PersonalProxies.h"

namespace {

// The pages have room for this many crystals, and a bag's row for this many bonuses.
constexpr int Places = 5;

std::string numbered(const char* name, int number) {
    return name + std::to_string(number);
}

std::string crystalKind(const QVJson& item) {
    constexpr const char* Keys[][2] = {
        {"CPERSONAL_ORDIANARY_CRYSTALS_CANNOT_SYNTHESIZED", "CPERSONAL_ORDIANARY_CRYSTALS_CAN_SYNTHESIZED"},
        {"CPERSONAL_RARE_CARE_CRYSTALS_CANNOT_SYNTHESIZED", "CPERSONAL_RARE_CARE_CRYSTALS_CAN_SYNTHESIZED"},
        {"CPERSONAL_RARE_CARE_CRYSTALS_CANNOT_GOD_NO", "CPERSONAL_RARE_CARE_CRYSTALS_CANNOT_GOD_YES"},
        {"CPERSONAL_RARE_CARE_CRYSTALS_CANNOT_UPGOD_NO", "CPERSONAL_RARE_CARE_CRYSTALS_CANNOT_UPGOD_YES"},
    };
    const int level = item.getItemIntValue("level", -1);
    if (level < 0 || level >= static_cast<int>(std::size(Keys))) return {};
    return feature::languageText(Keys[level][item.getItemIntValue("composite") != 0]);
}

std::vector<std::string> bonusLines(const Bonuses& crystal) {
    return crystalBonusLines(crystal,
                             ConfigManager::getInstance().getConfig(Res::DATA_CRYSTAL_EFFECT_INFO_JSON));
}

}  // namespace

bool CWeaponInlayCrystallLayer::init() {
    if (!WeaponScreen::init()) return false;
    showMainPage();
    onRobotChange([this] {
        if (!isChoosing_) showMainPage();
    });
    return true;
}

bool CWeaponInlayCrystallLayer::openPage(const std::string& layout) {
    removeAllChildren();
    if (!load(layout)) {
        engine::log("get json UI error");
        return false;
    }
    showWeaponHead();
    feature::fillText(this, "label_countNumInfo", freeSlots());
    onTap("btn_back", [this] { showMainPage(); });
    bindLeave();
    return true;
}

std::vector<CWeaponItem> CWeaponInlayCrystallLayer::mountedCrystals() const {
    return WeaponDetails{weapon(), robot(), tables_}.crystals();
}

int CWeaponInlayCrystallLayer::freeSlots() const {
    return weapon().slotCount - static_cast<int>(crystals_.size());
}

void CWeaponInlayCrystallLayer::showMainPage() {
    crystals_ = mountedCrystals();
    selected_ = 0;
    isChoosing_ = false;
    if (!openPage("WeapnInlayCryStallMainUI.json")) return;
    showSlots();
    onTap("btn_1", [this] {
        const ItemListQuery crystals{.itemType = 3, .subtypes = {0}};
        ask(Question::Items, crystals, [this](const std::vector<CItem>& crystals) { showBag(crystals); });
        feature::continueGuide();
    });
    feature::setUsable(find<engine::Widget>("btn_1"), freeSlots() > 0);
    onTap("btn_2", [this] { showMeltPage(); });
    feature::setUsable(find<engine::Widget>("btn_2"), !crystals_.empty());
    onTap("btn_cystall_info", [this] { openInfo("WeaponCryStallInfoUI.json"); });
    onTap("btn_back", [this] {
        notifyWithWeapon(PersonalNote::ShowWeapon);
        feature::continueGuide();
    });
}

void CWeaponInlayCrystallLayer::showSlots() {
    for (int slot = 1; slot <= weapon().slotCount; ++slot) {
        const auto hole = findOptional<engine::ImageView>(numbered("kong_", slot));
        if (!hole) break;
        hole->loadFrame("common_kong_s.png");
    }
    int place = 0;
    for (const CWeaponItem& crystal : crystals_) {
        if (++place > Places) break;
        const QVJson item = itemRow(crystal.itemid);
        if (const auto icon = findOptional<engine::ImageView>(numbered("cystal_icon_", place))) {
            ResourceUtil::loadImg(icon, item.getItemStringValue("ico"));
            icon->visible = true;
        }
        feature::setShown(find<engine::Widget>(numbered("panel_name_", place)), true);
        feature::setText(this, numbered("label_name_", place), item.getItemStringValue("name"));
        onTap(numbered("subbtn_", place), [this, crystal] { openDescription(crystal); });
    }
}

void CWeaponInlayCrystallLayer::openDescription(const CWeaponItem& crystal) {
    const auto popup = openPopup("WeapnCryStallDescriptionUI.json")
                           .text("label_name", itemRow(crystal.itemid).getItemStringValue("name"));
    if (!popup) return;
    if (const auto list = feature::emptyList(*popup, "listView"))
        feature::fillRows(*list, bonusLines(crystal), [](engine::Widget& row, const std::string& line) {
            feature::setText(&row, "label_description", line);
        });
}

// The more bonuses a crystal has, the higher is its row.
void CWeaponInlayCrystallLayer::showBag(const std::vector<CItem>& crystals) {
    isChoosing_ = true;
    if (!openPage("WeapnCryStallListUI.json")) return;
    const auto list = find<engine::ListView>("listView");
    if (!list) return;
    std::shared_ptr<engine::Widget> rows[Places];
    for (int i = 0; i < Places; ++i) rows[i] = list->item(i);
    list->removeAllItems();
    for (const CItem& crystal : crystals) {
        const auto bonuses = bonusLines(crystal);
        const auto& pattern = rows[bonuses.empty() || bonuses.size() > Places ? 0 : bonuses.size() - 1];
        if (!pattern) continue;
        const auto row = pattern->clone();
        addBagRow(*row, crystal, bonuses);
        list->pushBackCustomItem(row);
    }
}

void CWeaponInlayCrystallLayer::addBagRow(engine::Widget& row, const CItem& crystal,
                                          const std::vector<std::string>& bonuses) {
    const QVJson item = itemRow(crystal.itemId);
    ResourceUtil::loadImg(row.find<engine::ImageView>("item_icon"), item.getItemStringValue("ico"));
    feature::setText(&row, "item_name", item.getItemStringValue("name"));
    feature::setText(&row, "item_type", crystalKind(item));
    int line = 0;
    for (const std::string& bonus : bonuses)
        if (const auto label = row.findOptional<engine::Label>(numbered("item_description_", ++line)))
            label->setText(bonus);
    feature::onQuietTap(row.find<engine::Widget>("btn_use"), [this, crystal] { showConfirmPage(crystal); });
}

void CWeaponInlayCrystallLayer::showConfirmPage(const CItem& crystal) {
    CWeaponItem chosen;
    static_cast<Bonuses&>(chosen) = crystal;
    chosen.itemid = crystal.itemId;
    crystals_ = mountedCrystals();
    crystals_.push_back(chosen);
    if (!openPage("WeapnInlayCryStallConfirmUI.json")) return;
    showSlots();
    onTap("btn_1", [this, place = CrystalPlace{weapon().equipid, crystal.id}] {
        isChoosing_ = false;
        notify(PersonalNote::SetCrystal, &place);
        feature::continueGuide();
    });
    feature::continueGuide();
}

void CWeaponInlayCrystallLayer::showMeltPage() {
    isChoosing_ = true;
    if (!openPage("WeapnMeltCryStallUI.json")) return;
    onTap("btn_1", [this] { melt(); });
    int place = 0;
    for (const CWeaponItem& crystal : crystals_) {
        const auto panel = findOptional<engine::Widget>(numbered("item_", place + 1));
        if (!panel) break;
        const QVJson item = itemRow(crystal.itemid);
        feature::setShown(panel, true);
        ResourceUtil::loadImg(panel->find<engine::ImageView>("item_icon"), item.getItemStringValue("ico"));
        feature::setText(panel.get(), "icon_name", item.getItemStringValue("name"));
        feature::onTap(panel->find<engine::Widget>("btn_description"),
                       [this, crystal] { openDescription(crystal); });
        feature::onTap(panel, [this, place] { select(place); });
        ++place;
    }
}

void CWeaponInlayCrystallLayer::select(int place) {
    const auto light = [this](int place, const std::string& state) {
        const auto panel = find<engine::Widget>(numbered("item_", place + 1));
        if (!panel) return;
        if (const auto icon = panel->find<engine::ImageView>("icon_bg"))
            icon->loadFrame("cystal_select_bg1_" + state + ".png");
        if (const auto name = panel->find<engine::ImageView>("name_bg"))
            name->loadFrame("cystal_select_bg2_" + state + ".png");
    };
    if (place == selected_) return;
    light(selected_, "n");
    light(place, "s");
    selected_ = place;
}

void CWeaponInlayCrystallLayer::melt() {
    constexpr int DiamondsNeeded = 10;
    if (player().diamond < DiamondsNeeded) return feature::showPrompt("CPRERSON_MELTING_ERROR_GOD_BODY");
    const CrystalPlace place{weapon().equipid, crystals_[selected_].id};
    isChoosing_ = false;
    notify(PersonalNote::MeltCrystal, &place);
}
