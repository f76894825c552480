/*
 * Writes the texts, colours and pictures of the management panels from the server's answers, the
 * player's data and the config tables. Each fill function gets a panel that is already loaded and
 * finds its widgets by name, often with a number that is counted up in a loop. The two functions
 * for items borrow the format of one label through takeFormat and use it for the effect of each
 * owned item. What belongs to a company level is handed in as a CompanyLevel.
 */
#include "enterprise/manage/CompanyPanels.h"

#include "Company.pb.h"
#include "SocialIntercourse.pb.h"
#include "core/constants/Res.h"
#include "core/data/Clamped.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Texts.h"
#include "core/feature/Widgets.h"
#include "core/model/CItem.h"
#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "enterprise/manage/CompanyRules.h"

using feature::fillText;
using feature::languageText;
using feature::setText;

namespace {

constexpr engine::Color Yellow{255, 255, 0}, Orange{244, 105, 12}, Green{24, 255, 0};

std::string gold(int amount) {
    return languageText("COMMON_GOLD", amount);
}

void setColored(const engine::Widget& panel, const std::string& name, const std::string& text,
                engine::Color color) {
    const auto label = panel.find<engine::Label>(name);
    if (!label) return;
    label->setText(text);
    label->color = color;
}

void showPicture(const engine::Widget& panel, const std::string& name, const std::string& frame) {
    if (const auto picture = panel.find<engine::ImageView>(name)) picture->loadFrame(frame);
}

// Hides the label and returns its text, which serves as the format of several.
std::string takeFormat(const engine::Widget& panel, const std::string& name) {
    // The label stays hidden unless the caller shows it again, as fillEquipment does with its
    // total. Without the label the format is empty.
    const auto label = panel.find<engine::Label>(name);
    if (!label) return {};
    label->visible = false;
    return label->format();
}

}  // namespace

std::string attributeName(int type) {
    // Type 3 reads the text "ATTRIBUTE_3".
    return languageText("ATTRIBUTE_" + std::to_string(type));
}

void fillDays(const engine::Node& screen, std::string_view label, int days) {
    fillText(&screen, label, days);
    // Zero and negative counts hide the label.
    feature::setShown(screen.find<engine::Widget>(label), days > 0);
}

void fillBusiness(engine::Widget& panel, const proto::GetEnterpriseBusinessInfoResponseData& yesterday,
                  const CompanyLevel& level) {
    constexpr int CustomersOfTheCity = 1000000;
    const QVJson tactics = ConfigManager::getInstance().getConfig(Res::DATA_TACTICS_JSON);
    fillText(&panel, "lab_1", yesterday.income());
    setText(&panel, "lab_strateggy",
            tactics.getSubDictionary(yesterday.tactics()).getItemStringValue("name"));
    setText(&panel, "lab_fafang", gold(yesterday.salary()));
    fillText(&panel, "lab_capacity", yesterday.visit(), CustomersOfTheCity);
    setText(&panel, "lab_revenue", gold(yesterday.tax()));
    // The two rents come from the level and not from yesterday's answer, so they are those of the
    // level that the caller passes.
    setText(&panel, "lab_land_rent", gold(level.landRent));
    setText(&panel, "lab_company_rent", gold(level.runCost));
}

void fillCompanyState(engine::Widget& panel, const proto::GetEnterpriseInfoBossResponseData& company,
                      const CompanyLevel& level) {
    const auto player = DataSource::getInstance().getPlayer();
    fillText(&panel, "lab_company_level", company.level());
    fillDays(panel, "lab_up_count", company.upgradelastday());
    fillText(&panel, "lab_staff_num", company.people(), level.staffMax);
    // Without a player the panel shows 0 gold.
    setText(&panel, "lab_my_god", gold(player ? player->gold : 0));
    setText(&panel, "lab_stack_price_info",
            languageText("STOCK_EXCHANGE_MY_STOCK_PRISE", company.stockvalue()));
    fillText(&panel, "lab_capicty", capacityOf(company.people(), level));
    setText(&panel, "lab_consum_count", company.daypeople());
    setText(&panel, "lab_my_price", gold(company.price()));
    fillDays(panel, "lab_changePriceDay", company.changepricelastday());

    // The company's own attribute is marked: skill type 3 turns "lab_3" yellow.
    if (const auto own = panel.find<engine::Label>("lab_" + std::to_string(company.skilltype())))
        own->color = Yellow;
    // The order gives the labels their values: awareness goes to "attr_1" and communicate to
    // "attr_6". Another order would put values beside the wrong names.
    const int attributes[] = {company.awareness(),   company.logic(),   company.health(),
                              company.personality(), company.glamour(), company.communicate()};
    int number = 0;
    for (const int value : attributes) setText(&panel, "attr_" + std::to_string(++number), value);
}

// Lists the equipment of the company's type in order of grade and marks what is owned. The effects
// of the owned items are added up for the line below them.
void fillEquipment(engine::Widget& panel, int companyType, const std::vector<CItem>& owned) {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    const std::string attribute = attributeName(companyType);
    const std::string effect = takeFormat(panel, "lab_add_2");
    long long total = 0;
    int place = 0;
    for (const int itemId : equipmentOf(companyType)) {
        const QVJson row = table.getSubDictionary(itemId);
        // An item without a row in the table takes no place, so the next ones move up: if the
        // second of four is missing, the third gets number 2.
        if (!row) continue;
        const std::string number = std::to_string(++place);
        setText(&panel, "item_name_" + number, row.getItemStringValue("name"));
        // The search goes on after a match, so an item that is owned twice adds its effect to the
        // total twice.
        for (const CItem& item : owned) {
            if (item.itemId != itemId) continue;
            setColored(panel, "item_description_" + number,
                       engine::formatText(effect, attribute, item.effectValue), Orange);
            setColored(panel, "item_buy_" + number, languageText("COMMON_HAD_BUY"), Green);
            showPicture(panel, "1_icon_" + number, "icon_" + number + "_n.png");
            // The effect is kept as text: it is shown as it is above and turned into a number only
            // for the sum.
            total += StringUtil::getIntValue(item.effectValue);
        }
    }
    // With nothing to add up, the total stays hidden, as takeFormat left it.
    if (total < 1) return;
    fillText(&panel, "lab_add_2", attribute, total);
    feature::setShown(panel.find<engine::Widget>("lab_add_2"), true);
}

// Shows up to two owned items of the active kind, in the order of the owned list. Places that get
// no item keep what the layout gives them.
void fillActiveItems(engine::Widget& panel, const std::vector<CItem>& owned) {
    constexpr int CompanyItem = 4, Active = 5, Places = 2, PlacesOfEquipment = 4;
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    const std::string effect = takeFormat(panel, "lab_add_1");
    int shown = 0;
    for (const CItem& item : owned) {
        const QVJson row = table.getSubDictionary(item.itemId);
        if (row.getItemIntValue("type") != CompanyItem || row.getItemIntValue("sub_type") != Active) continue;
        // Checked after the filter, so only a third matching item ends the loop.
        if (shown == Places) return;
        ++shown;
        // The labels count on after the four places of equipment, while the pictures start again
        // at 1: the second item fills "item_name_6" and "2_icon_2".
        const std::string number = std::to_string(PlacesOfEquipment + shown);
        const std::string attribute = attributeName(StringUtil::getIntValue(item.effectAttr));
        setColored(panel, "item_name_" + number, row.getItemStringValue("name"), Orange);
        setColored(panel, "item_description_" + number,
                   engine::formatText(effect, attribute, item.effectValue), Orange);
        showPicture(panel, "2_icon_" + std::to_string(shown), "cm_3_icon_active_have.png");
    }
}

void fillMeeting(engine::Widget& panel, const proto::SocialIntercourseResponseData& meeting) {
    const QVJson stories = ConfigManager::getInstance().getConfig(Res::DATA_SOCIALINTERCOURSEDOC_JSON);
    const auto assistant = DataSource::getInstance().getNpc(meeting.npcid());
    // An assistant that the data source doesn't know gets a general name from the language texts.
    const std::string name = assistant ? assistant->name : languageText("COMPANY_ASSISTANT");
    setText(&panel, "hiringinfo_lable",
            stories.getSubDictionary(meeting.textid()).getItemStringValue("info"));
    setText(&panel, "label_NameTitle", name + ":");
    fillText(&panel, "lab_addValue", name, meeting.heat());
    // The heat is shown against the upper end of the level it falls in, so both labels must use
    // the same closeness.
    const Closeness closeness = closenessOf(meeting.npcscocialvlaue());
    setText(&panel, "lab_level", closeness.name);
    fillText(&panel, "lab_levelValue", meeting.npcscocialvlaue(), closeness.heatMax);

    const auto player = DataSource::getInstance().getPlayer();
    // The story and the closeness don't need the player and are already filled; only the count and
    // the attributes are left out.
    if (!player) return;
    fillText(&panel, "label_count", player->socialCount);
    constexpr int Attributes = 6, Gained = 30;
    for (int type = 1; type <= Attributes; ++type) {
        // An attribute of 120 fills its label with 120, 90 and 30. The subtraction is done in 64
        // bits, so a very low value can't overflow before it is clamped.
        const int value = player->getAttrValue(type);
        fillText(&panel, "attr_value_" + std::to_string(type), value, clamped(std::int64_t{value} - Gained),
                 Gained);
    }
}
