#include "explore/explore/ExpeditionScreen.h"

#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "explore/explore/CExploreModuleFacade.h"

namespace {

using feature::languageText;

// Why a player can't go.
struct Shortage {
    const char *titleKey, *infoKey, *buttonKey;
    int cure;  // what the business district refills; 0: only tomorrow helps
};
constexpr Shortage NoCount{"EXPLORE_COUNT_NOT_ENOUGH_TITLE", "EXPLORE_COUNT_NOT_ENOUGH_INFO",
                           "BUTTON_EXPLORE_CONFIRM_USE_TITLE", 0};
constexpr Shortage NoHealth{"EXPLORE_PHYSICAL_NOT_ENOUGH_TITLE", "EXPLORE_PHYSICAL_NOT_ENOUGH_INFO",
                            "BUTTON_EXPLORE_CONSUME_TITLE", 3};
constexpr Shortage NoGlamour{"EXPLORE_UNDERSTAND_NOT_ENOUGH_TITLE", "EXPLORE_UNDERSTAND_NOT_ENOUGH_INFO",
                             "BUTTON_EXPLORE_CONSUME_TITLE", 5};

// Of several, the one to see to first; null when the player can go.
const Shortage* shortageOf(const CPlayer& player) {
    constexpr int Needed = 10;
    if (player.glamour_attr < Needed) return &NoGlamour;
    if (player.health_attr < Needed) return &NoHealth;
    return player.exploreCount <= 0 ? &NoCount : nullptr;
}

}  // namespace

void ExpeditionScreen::showFitness() {
    feature::setShown(find<engine::Button>("btn_addcount"), false);
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    feature::setText(this, "count_label", player->exploreCount);
    feature::fillText(this, "hashealth_label", player->health_attr);
    feature::fillText(this, "hasglamour_label", player->glamour_attr);
}

void ExpeditionScreen::explore(int area) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    const Shortage* shortage = shortageOf(*player);
    if (!shortage) {
        notify(ExploreNote::Explore, &area);
        return;
    }
    const auto dialog = openPopup("ExploerErrorDialog2UI.json");
    feature::setText(dialog.get(), "label_title", languageText(shortage->titleKey));
    feature::setText(dialog.get(), "tip_info", languageText(shortage->infoKey));
    feature::setText(dialog.get(), "btntext_label", languageText(shortage->buttonKey));
    onTap("btn_confirm", [this, cure = shortage->cure] { leaveFor(ModuleId::CBD, cure); });
    feature::setShown(find<engine::Button>("btn_confirm"), shortage->cure != 0);
}
