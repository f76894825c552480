#include "explore/explore/ExpeditionScreen.h"

#include <optional>

#include "core/feature/Handover.h"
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
    std::optional<feature::Refill> cure;  // without one, only tomorrow helps
};
constexpr Shortage NoCount{"EXPLORE_COUNT_NOT_ENOUGH_TITLE", "EXPLORE_COUNT_NOT_ENOUGH_INFO",
                           "BUTTON_EXPLORE_CONFIRM_USE_TITLE", std::nullopt};
constexpr Shortage NoHealth{"EXPLORE_PHYSICAL_NOT_ENOUGH_TITLE", "EXPLORE_PHYSICAL_NOT_ENOUGH_INFO",
                            "BUTTON_EXPLORE_CONSUME_TITLE", feature::Refill::Health};
constexpr Shortage NoGlamour{"EXPLORE_UNDERSTAND_NOT_ENOUGH_TITLE", "EXPLORE_UNDERSTAND_NOT_ENOUGH_INFO",
                             "BUTTON_EXPLORE_CONSUME_TITLE", feature::Refill::Glamour};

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
    openPopup("ExploerErrorDialog2UI.json")
        .text("label_title", languageText(shortage->titleKey))
        .text("tip_info", languageText(shortage->infoKey))
        .text("btntext_label", languageText(shortage->buttonKey))
        .show("btn_confirm", shortage->cure.has_value())
        .onTap("btn_confirm", [this, cure = shortage->cure] {
            closePopup();
            if (cure) feature::leaveForBusinessDistrict(shared_from_this(), ModuleId::Explore, *cure);
        });
}
