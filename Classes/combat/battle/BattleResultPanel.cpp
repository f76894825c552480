/*
 * Turns a fight's result into a picture, a sentence and two lists of rows. outcomeOf chooses
 * picture, text and mood, and the mood sets the colours and backgrounds of the whole panel. The
 * layout's lists contain sample rows: ResultPanel copies them, empties the list and adds a filled
 * copy for each line. Values are gathered and filtered first, by rewardsOf and lossesOf, apart
 * from the widgets.
 */
#include "combat/battle/BattleResultPanel.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Texts.h"
#include "core/feature/Widgets.h"
#include "core/model/WeaponModules.h"
#include "core/ui/ResourceUtil.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Lists.h"

namespace {

// The numbers are used as the index into MoodColors and as the number in the names of the
// background files, so all three have to keep the same order.
enum Mood { Level = 0, Victory = 1, Defeat = 2 };
constexpr engine::Color MoodColors[] = {{251, 155, 103}, {255, 194, 117}, {199, 211, 223}};

struct Outcome {
    const char* picture = nullptr;
    const char* text = nullptr;
    Mood mood = Level;
};

// Status 1 has a winner, and comparing names tells whether it is us. Status 2 is shown as a
// victory but uses the text key of a draw.
Outcome outcomeOf(const FightResultData& fight) {
    switch (fight.status) {
        case 0:
            return {"img_ping.png", "deuce", Level};
        case 1:
            return fight.winner == fight.ourName ? Outcome{"img_win.png", "win", Victory}
                                                 : Outcome{"img_lose.png", "lose", Defeat};
        case 2:
            return {"img_win.png", "deuce", Victory};
        // An unknown status has no picture, so the one in the layout stays, and the colours are
        // those of a draw.
        default:
            return {};
    }
}

struct Line {
    std::string titleKey;
    int value = 0;
};

// Drops lines of zero or less: of 20 experience, 0 gold and 5 credit, the first and the last
// remain.
std::vector<Line> withValue(std::vector<Line> lines) {
    std::erase_if(lines, [](const Line& line) { return line.value <= 0; });
    return lines;
}

std::vector<Line> rewardsOf(const FightResultData& fight) {
    // The weapon module supplies the title of the last line. If defend is 0 or less, the value of
    // that line becomes 0 and withValue removes it.
    const WeaponModule* module = findWeaponModule(fight.defend);
    return withValue({
        {"BATTLE_RESULT_REWARD_EXP", fight.exp},
        {"BATTLE_RESULT_REWARD_GOLD", fight.gold},
        {"BUTTON_PERSONAL_CREDIT", fight.credit},
        {"BATTLE_RESULT_REWARD_DIAMOND", fight.diamond},
        {"CPERSONAL_ROBOT_ENABLE_USE_ENERGY_INFO", fight.attack},
        {module ? module->titleKey : "", fight.defend > 0 ? fight.defendValue : 0},
    });
}

std::vector<Line> lossesOf(const FightResultData& fight) {
    auto losses = withValue(
        {{"BATTLE_RESULT_LOSS_REPAIR", fight.abrasion}, {"BATTLE_RESULT_REWARD_GOLD", fight.robGold}});
    // Added after the filter, so attributes are listed even with a value of 0. Each title key is
    // made from the attribute's name.
    for (const Property& attribute : fight.attr)
        losses.push_back({"ATTRIBUTE_" + attribute.name, StringUtil::getIntValue(attribute.value)});
    return losses;
}

// Refers to the panel without owning it, so it must not outlive it; showFightResult keeps it as a
// local.
class ResultPanel {
  public:
    ResultPanel(const engine::Widget& panel, engine::Color color) : panel_(panel), color_(color) {}

    void showRewards(const FightResultData& fight) {
        const auto list = panel_.find<engine::ListView>("list_reward");
        if (!list) return;
        // Row 0 is the pattern for items and row 1 the one for values. They have to be copied
        // before the list is emptied. If a pattern is missing, its kind of line is left out.
        const auto itemRow = copyOf(*list, 0), valueRow = copyOf(*list, 1);
        list->removeAllItems();
        for (const Line& line : rewardsOf(fight))
            addLine(*list, valueRow, "title_label", "add_value_label", line);
        const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
        // The name of a won item serves as its id in the table of items. Each item gets a clone of
        // its own, as the clone itself goes into the list.
        for (const Property& item : fight.items)
            if (itemRow) addItem(*list, itemRow->clone(), item.name, items.getSubDictionary(item.name));
    }

    void showLosses(const FightResultData& fight) {
        const auto list = panel_.find<engine::ListView>("list2");
        if (!list) return;
        const auto row = copyOf(*list, 0);
        list->removeAllItems();
        for (const Line& line : lossesOf(fight))
            addLine(*list, row, "loss_title_label", "loss_value_label", line);
    }

  private:
    // A clone doesn't belong to the list, so it remains when the list is emptied. Null if there is
    // no such row.
    static std::shared_ptr<engine::Widget> copyOf(const engine::ListView& list, int index) {
        const auto row = list.item(index);
        return row ? row->clone() : nullptr;
    }

    void setColoredText(const engine::Node& row, const char* label, const std::string& text) const {
        feature::setText(&row, label, text);
        if (const auto found = row.findOptional<engine::Label>(label)) found->color = color_;
    }

    void addLine(engine::ListView& list, const std::shared_ptr<engine::Widget>& pattern, const char* title,
                 const char* value, const Line& line) const {
        if (!pattern) return;
        // The pattern itself stays unfilled and can serve the next line.
        const auto row = pattern->clone();
        setColoredText(*row, title, feature::languageText(line.titleKey));
        feature::fillText(row.get(), value, line.value);
        list.pushBackCustomItem(row);
    }

    void addItem(engine::ListView& list, const std::shared_ptr<engine::Widget>& row, const std::string& id,
                 const QVJson& item) const {
        ResourceUtil::loadImg(row->find<engine::ImageView>("item_icon"), item.getItemStringValue("ico"));
        feature::setText(row.get(), "item_name", item.getItemStringValue("name"));
        // The item's name takes the colour that goes with its id, while its title and description
        // take the colour of the outcome.
        ResourceUtil::setLabelColor(row->find<engine::Label>("item_name"), id);
        setColoredText(*row, "item_desc", item.getItemStringValue("description"));
        if (const auto title = row->find<engine::Label>("item_title_label")) title->color = color_;
        list.pushBackCustomItem(row);
    }

    const engine::Widget& panel_;
    engine::Color color_;
};

void showOutcome(const engine::Widget& panel, const FightResultData& fight, const QVJson& texts) {
    const Outcome outcome = outcomeOf(fight);
    const auto picture = panel.find<engine::ImageView>("img_result");
    if (picture && outcome.picture) picture->loadFrame(outcome.picture);

    // A win over an opponent ranked below us looks up "win2" instead of "win"; the other outcomes
    // follow the same scheme. The text found gets the enemy's name inserted.
    const std::string key =
        outcome.text ? std::string(outcome.text) + (fight.enemyRankedBelow == 1 ? "2" : "") : "";
    feature::setText(&panel, "label_content",
                     engine::formatText(texts.getItemStringValue(key), fight.enemyName));
    if (const auto content = panel.find<engine::Label>("label_content"))
        content->color = MoodColors[outcome.mood];

    // The mood is the number in the file name, so a defeat loads battle_info_bg2.png.
    for (const char* name : {"bg1", "bg2", "bg3"})
        if (const auto background = panel.find<engine::ImageView>(name))
            background->loadFrame(engine::formatText("battle_info_bg%d.png", static_cast<int>(outcome.mood)));

    if (outcome.mood == Victory) {
        if (const auto effect = panel.find("win_effect")) effect->visible = true;
        // The animation is addressed by its layout, so the panel has to come from
        // BattleResultUI.json.
        engine::playLayoutAnimation("BattleResultUI.json", "win_action");
    }
}

}  // namespace

void showFightResult(const engine::Widget& panel, const FightResultData& fight, const QVJson& texts) {
    showOutcome(panel, fight, texts);
    // The lists take their colour from the same outcome as the headline, so the panel stays in one
    // mood.
    ResultPanel lists(panel, MoodColors[outcomeOf(fight).mood]);
    lists.showRewards(fight);
    lists.showLosses(fight);
}
