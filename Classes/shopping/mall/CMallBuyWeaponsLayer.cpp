#include "shopping/mall/CMallBuyWeaponsLayer.h"

#include <algorithm>

#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "engine/ui/Layout.h"
#include "shopping/mall/CMallModuleFacade.h"

using feature::setText;

namespace {

void lightTab(engine::Widget& tab, bool lit) {
    if (auto* image = dynamic_cast<engine::ImageView*>(&tab))
        image->loadFrame(lit ? "weapon_attr_s.png" : "weapon_attr_n.png");
}

struct RareBonus {
    const char *field, *label, *text;
};
constexpr RareBonus RareBonuses[] = {
    {"repair_addition", "lab_add_1", "ROBOT_ATTR_REPAIR_ADDITION"},
    {"morale_addition", "lab_add_2", "ROBOT_ATTR_MOMENTUM_ADDITION"},
    {"exp_addition", "lab_add_3", "MALL_WEAPON_EXP_ADD_INFO"},
    {"wealth_addition", "lab_add_4", "MALL_WEAPON_WEALTH_ADD_INFO"},
};

// The model for the row of a weapon, by what is special about it.
const char* rowModel(const WeaponOffer& offer) {
    if (offer.weapon.getItemIntValue("spell1") >= 1) return "panel_item_skill";
    const bool isRare = std::any_of(std::begin(RareBonuses), std::end(RareBonuses), [&](const auto& bonus) {
        return offer.weapon.getItemIntValue(bonus.field) != 0;
    });
    return isRare ? "panel_item_zhanshi_add" : "panel_item_healteh";
}

}  // namespace

CMallBuyWeaponsLayer::CMallBuyWeaponsLayer(std::weak_ptr<feature::ScreenMediator> mediator)
    : GoodsShop(std::move(mediator),
                {.buyNote = MallNote::Buy,
                 .shortageText = "PROMPT_COOL_OURRENCY_SHORTAGE",
                 .row = {"lab_item_name", nullptr, "lab_price", "item_icon", "btn_buy"}}),
      offers_(WeaponOffers::load()) {}

bool CMallBuyWeaponsLayer::init() {
    if (!ShopScreen::init(ModuleId::Mall, "CMallRobWeaponShopUI.json")) return false;
    bindStandingOffers();
    tabs_.bind(
        *this, {"img_button_SY", "img_button_AD", "img_button_YF", "img_button_info"}, Hot,
        [this](int page) { showPage(page); }, lightTab);
    showPage(Hot);
    return true;
}

void CMallBuyWeaponsLayer::goBack() {
    feature::goHome(ModuleId::Mall);
}

void CMallBuyWeaponsLayer::bindOffer(const engine::Node& root, const char* button, const WeaponOffer* offer) {
    const auto found = root.find<engine::Widget>(button);
    feature::setUsable(found, offer != nullptr);
    if (!offer) return;
    feature::onQuietTap(found, [this, goods = offer->goods] { buy(goods); });
}

void CMallBuyWeaponsLayer::bindStandingOffers() {
    constexpr std::pair<const char*, const char*> Places[] = {{"panel_defaultItem", "btn_buy"},
                                                              {"panel_item_b", "btn_buy"},
                                                              {"panel_item_c", "btn_confrim_buy"},
                                                              {"panel_item_d", "btn_confrim_buy"}};
    std::size_t number = 0;
    for (const auto& [panel, button] : Places) {
        const WeaponOffer* offer = number < offers_.standing.size() ? &offers_.standing[number] : nullptr;
        if (const auto place = find(panel)) bindOffer(*place, button, offer);
        ++number;
    }
}

void CMallBuyWeaponsLayer::showPage(int page) {
    constexpr const char* Layouts[] = {nullptr, "CMallRobWeaponListADUI.json", "CMallRobWeaponListYFUI.json",
                                       "CMallRobWeaponListIFUI.json"};
    if (page_) page_->removeFromParent();
    feature::setShown(find<engine::Widget>("listView"), page == Standing);
    page_ = Layouts[page] ? load(Layouts[page]) : nullptr;
    if (!page_) return;
    if (page == Hot) fillHotOffers();
    if (page == Special) bindOffer(*page_, "btn_comfrimbuy", offers_.special ? &*offers_.special : nullptr);
}

void CMallBuyWeaponsLayer::fillHotOffers() {
    const auto list = page_->find<engine::ListView>("listView");
    if (!list) return;
    const auto models = list->clone();
    list->removeAllItems();
    const auto addRow = [&](const char* model) {
        const auto found = models->find<engine::Widget>(model);
        auto row = found ? found->clone() : std::make_shared<engine::Widget>();
        list->pushBackCustomItem(row);
        return row;
    };
    for (const WeaponOffer& weapon : offers_.hot) fillWeapon(*addRow(rowModel(weapon)), weapon);
    if (offers_.card) {
        const auto row = addRow("panel_item_card");
        offer(*row, *offers_.card);
        setText(row.get(), "label_description", offers_.card->description);
    }
    constexpr int SoldOutRows = 3;
    for (int i = 0; i < SoldOutRows; ++i) addRow("panel_buy_all");
}

void CMallBuyWeaponsLayer::fillWeapon(engine::Widget& row, const WeaponOffer& weapon) {
    const auto number = [&](const char* field) { return weapon.weapon.getItemIntValue(field); };
    offer(row, weapon.goods);
    setText(&row, "lab_status_nun", number("status_num"));
    setText(&row, "lab_intensify_count", number("intensify_count"));
    setText(&row, "lab_stimulateInfo",
            feature::languageText("CPERSONAL_WEAPON_PROPERTY_INFO", number("stimulate_power"),
                                  number("attack_power")));
    const std::string status = "skill_name_statue_" + std::to_string(number("status_type"));
    if (const auto label = row.findOptional<engine::Widget>(status)) label->visible = true;

    constexpr int MostSlots = 5;
    for (int slot = 1; slot <= std::min(number("slot_count"), MostSlots); ++slot)
        if (const auto image = row.find<engine::ImageView>("kong" + std::to_string(slot)))
            image->loadFrame("common_kong_s.png");

    const std::string model = rowModel(weapon);
    if (model == "panel_item_skill") setText(&row, "lab_sill_Name", weapon.spell.getItemStringValue("name"));
    if (model == "panel_item_zhanshi_add")
        for (const RareBonus& bonus : RareBonuses)
            setText(&row, bonus.label, feature::languageText(bonus.text, number(bonus.field)));
}

void CMallBuyWeaponsLayer::sold(const Goods& goods) {
    if (tabs_.lit() != Hot) return;
    if (offers_.card && offers_.card->id == goods.id)
        offers_.card.reset();
    else
        std::erase_if(offers_.hot, [&](const WeaponOffer& offer) { return offer.goods.id == goods.id; });
    showPage(Hot);
}
