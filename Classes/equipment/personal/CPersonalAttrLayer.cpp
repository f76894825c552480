/*
 * Shows the player's own page in one of three forms: money, credit or status. init() loads one
 * layout for all of them, fills the head and the cards, and then shows and fills only the panel
 * that page_ names. Turning the page sends a note with the number of the neighbouring page. On the
 * credit page two buttons switch the table between the functions of the present level and those of
 * the next, both through showFunctions.
 */
#include "equipment/personal/CPersonalAttrLayer.h"

#include <algorithm>
#include <map>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/DateUtil.h"
#include "core/feature/Lists.h"
#include "core/feature/Texts.h"
#include "core/modules/PipeManager.h"
#include "core/modules/StartTypes.h"
#include "core/ui/ResourceUtil.h"
#include "engine/base/Log.h"
#include "equipment/personal/AttributeRules.h"

namespace {

QVJson itemOf(const CBuff& card) {
    return ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON).getSubDictionary(card.itemId);
}

bool isCard(const CBuff& buff) {
    return buff.buffid == "17" || buff.buffid == "20" || buff.buffid == "21";
}

}  // namespace

bool CPersonalAttrLayer::init() {
    if (!PersonalScreen::init() || !load("PersonalUI.json")) return false;
    onTap("btn_packup", [this] {
        feature::continueGuide();
        leave();
    });
    onTap("btn_left", [this] { turnPage(-1); });
    onTap("btn_right", [this] { turnPage(1); });
    showHead();
    showCards();
    // The three panels are in the same layout, so the two that don't belong to the page must be
    // hidden.
    feature::setShown(find<engine::Widget>("fund_panel"), page_ == PersonalStart::Fund);
    feature::setShown(find<engine::Widget>("credit_panel"), page_ == PersonalStart::Credit);
    feature::setShown(find<engine::Widget>("status_panel"), page_ == PersonalStart::Status);
    if (page_ == PersonalStart::Fund) showFund();
    if (page_ == PersonalStart::Credit) showCredit();
    if (page_ == PersonalStart::Status) showStatus();
    return true;
}

// Leaves page_ as it is and only asks for the page beside it: -1 for the left button, 1 for the
// right.
void CPersonalAttrLayer::turnPage(int steps) {
    notify(PersonalNote::ShowPage, {}, pageBeside(page_, steps));
    feature::continueGuide();
}

void CPersonalAttrLayer::showHead() {
    const auto head = find<engine::Widget>("head_panel");
    // The labels are looked up inside the head, because the credit panel has a "level_label" too.
    if (!head) return;
    if (const auto icon = head->find<engine::ImageView>("head_icon")) icon->loadFrame(player().avatar);
    if (const auto ill = head->find<engine::Widget>("ill_icon"))
        ill->visible = player().hasBuff(Effects::Ill);
    feature::setText(head.get(), "name_label", player().name);
    feature::fillText(head.get(), "level_label", player().level);
}

// Puts the player's cards into the numbered pictures in the order of the buffs. Other buffs take
// no place, so the pictures fill up without gaps.
void CPersonalAttrLayer::showCards() {
    int place = 0;
    for (const CBuff& buff : player().buffs) {
        if (!isCard(buff)) continue;
        const auto image = findOptional<engine::ImageView>("img_card" + std::to_string(++place));
        // The layout decides how many cards fit: the first number without a picture ends the list.
        if (!image) return;
        ResourceUtil::loadImg(image, itemOf(buff).getItemStringValue("ico"));
        // The handler keeps its own copy of the buff, so it doesn't depend on the player's list
        // staying unchanged. The time left is therefore the one from when the cards were shown.
        feature::onQuietTap(image, [this, buff] { openCard(buff); });
    }
}

// Tells about one card in a popup: name and description come from the item table, the days left
// from the card itself.
void CPersonalAttrLayer::openCard(const CBuff& card) {
    const QVJson item = itemOf(card);
    const auto panel = openPopup("PersonalCardInfoUI.json")
                           .text("card_name_label", item.getItemStringValue("name"))
                           .text("card_dec_label", item.getItemStringValue("description"))
                           .fill("surplus_info_label", DateUtil::secondToDay(card.time))
                           .show("use_info_label", false);
    if (panel)
        ResourceUtil::loadImg(panel->find<engine::ImageView>("card_icon"), item.getItemStringValue("ico"));
}

void CPersonalAttrLayer::showFund() {
    feature::setText(this, "cash_label", player().gold);
    feature::setText(this, "deposit_label", player().deposit);
    feature::setText(this, "loan_label", player().loan);
    feature::setText(this, "diamond_label", player().diamond);
    feature::setText(this, "coin_label", player().coin);
    feature::setText(this, "award_label", player().prizeCode);

    onTap("btn_topupdiamond", [] { engine::log("1.this is  diamond top up"); });
    onTap("btn_topupcoin", [this] { openCoinShop(ExchangeStart::Coins); });
    onTap("btn_exchange", [this] { openCoinShop(ExchangeStart::Prizes); });
}

// The shop leads back to this page.
void CPersonalAttrLayer::openCoinShop(int type) {
    const std::map<std::string, int> wayBack{{"type", ModuleId::Personal}, {"subType", PersonalStart::Fund}};
    // From here on only local values are used, so starting the shop doesn't need this layer any
    // more.
    leave();
    PipeManager::getInstance().startUpModule(ModuleId::Recharge, &wayBack, type);
}

void CPersonalAttrLayer::showCredit() {
    const auto panel = find<engine::Widget>("credit_panel");
    const CreditStanding standing = creditStanding(player().credit);
    if (const auto slider = find<engine::Slider>("slider_credit"))
        slider->setPercent(barPercent(player().credit, standing.bound));
    feature::setText(this, "credit_label", engine::formatText("%d/%d", player().credit, standing.bound));
    // Searched in the panel and not on the whole screen, where the "level_label" of the head could
    // be found instead.
    feature::setText(panel.get(), "level_label", engine::formatText("L%d", standing.level));
    feature::fillText(this, "fuc_soon_title_label", standing.nextLevel);

    onTap("btn_soonopen", [this] { showFunctions(true); });
    onTap("btn_nowopen", [this] { showFunctions(false); });
    if (const auto table = find<engine::ListView>("func_table"))
        table->setItemModel(table->find<engine::Widget>("item_panel"));
    // The page opens with what the present level offers, which also sets the buttons and titles.
    showFunctions(false);
}

// Fills the table for one of the two levels and sets the buttons and titles to match. It works out
// the standing anew at each call, so the table follows the player's present credit.
void CPersonalAttrLayer::showFunctions(bool ofNextLevel) {
    // Those who have come far know the functions of the levels ahead.
    constexpr int Experienced = 10;
    const bool canSwitch = player().level < Experienced;
    // Only the button that leads to the other view is shown. From level 10 on both are hidden,
    // which leaves the view of the present level that showCredit() opened.
    feature::setShown(find<engine::Widget>("btn_soonopen"), canSwitch && !ofNextLevel);
    feature::setShown(find<engine::Widget>("btn_nowopen"), canSwitch && ofNextLevel);
    feature::setShown(find<engine::Widget>("fuc_soon_title_label"), ofNextLevel);
    feature::setShown(find<engine::Widget>("fuc_title_label"), !ofNextLevel);

    const auto table = find<engine::ListView>("func_table");
    if (!table) return;
    const CreditStanding standing = creditStanding(player().credit);
    const int level = ofNextLevel ? standing.nextLevel : standing.level;
    // Blue for the level that is reached, red for one still ahead. Beyond the end of the credit
    // table both levels are the same, and the next view is blue too.
    const engine::Color color =
        level == standing.level ? engine::Color{0, 183, 238} : engine::Color{255, 0, 0};
    feature::fillRows(*table, functionsOfLevel(level),
                      [&](engine::Widget& row, const OpenedFunction& opened) {
                          const auto name = row.find<engine::Label>("func_name");
                          const auto description = row.find<engine::Label>("func_dec");
                          // A row that lacks one of the labels is left as the model has it.
                          if (!name || !description) return;
                          name->setText(opened.name + ":");
                          name->color = color;
                          // Needs the new width of the name, so it comes after setText: a name at
                          // 10 that is 80 wide puts the description at 95.
                          description->setPosition(
                              {name->position().x + name->size().width + 5, description->position().y});
                          description->setText(opened.description);
                      });
}

void CPersonalAttrLayer::showStatus() {
    // The maximum of awareness stands for the social level as a whole. If no row matches it, both
    // parts of the goal are empty texts.
    const SocialGoal goal = nextSocialLevel(player().awareness_attr_max);
    feature::fillText(this, "total_label", goal.attributeMax, goal.level);

    // One name leads to both widgets: "logic" sets "slider_logic" and "logic_label". The label
    // shows the true numbers even where the bar is held at its least or full length.
    const auto showBar = [this](const std::string& name, int value, int max) {
        if (const auto slider = find<engine::Slider>("slider_" + name))
            slider->setPercent(barPercent(value, max));
        feature::setText(this, name + "_label", engine::formatText("%d/%d", value, max));
    };
    showBar("awareness", player().awareness_attr, player().awareness_attr_max);
    showBar("logic", player().logic_attr, player().logic_attr_max);
    showBar("personality", player().personality_attr, player().personality_attr_max);
    showBar("communicate", player().communicate_attr, player().communicate_attr_max);

    // Health and glamour have no slider here; the value and its maximum go to two labels, such as
    // "health_label" and "health_max_label".
    const auto showPoints = [this](const std::string& name, int value, int max) {
        feature::setText(this, name + "_label",
                         feature::languageText("PERSONAL_STATUS_CURRENT_VALUE_INFO", value));
        feature::setText(this, name + "_max_label",
                         feature::languageText("PERSONAL_STATUS_FULL_STATUS_VALUE_INFO", max));
    };
    showPoints("health", player().health_attr, player().health_attr_max);
    showPoints("glamour", player().glamour_attr, player().glamour_attr_max);
}
