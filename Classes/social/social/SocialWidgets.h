#pragma once

#include <string>

#include "core/feature/Handover.h"
#include "core/feature/Widgets.h"
#include "core/modules/ModuleId.h"

class CNpc;

namespace social {

// Ends the module, which takes its screen along.
void leave();

// A dialog over the screen that tells what is missing and leads to where it can be had.
struct Way {
    const char* title;
    const char* info;
    const char* button;
    int module;
    int startType = 0;
};
inline constexpr Way ToWords{"SOCIAL_NO_TALK_TITLE", "SOCIAL_NO_TALK_INFO", "BUTTON_EXPLORE_CONSUME_TITLE",
                             ModuleId::CBD, static_cast<int>(feature::Refill::Communication)};
inline constexpr Way ToLargerHome{"SOCIAL_HOUSE_TIP_TITLE", "SOCIAL_HOUSE_TIP_INFO", "BUTTON_BUY_HOUSE_TITLE",
                                  ModuleId::House};
inline constexpr Way ToGifts{"SOCIAL_CANT_GIVE_GIFT_TITLE", "SOCIAL_CANT_GIVE_GIFT_INFO",
                             "BUTTON_GO_SHOPPING_TITLE", ModuleId::Mall};
void showWay(engine::Node& screen, const Way& way);

// Fills the label that tells how many social actions the player has left.
void showSocialCount(const engine::Node& screen, const char* label = "count_value_label");
// Fills a label with the relationship's name, its heat and the heat up to which it reaches.
void showRelationship(const engine::Node& screen, const char* label, const CNpc& npc);

// The labels of a dialog that tells what an NPC thinks of something the player did.
struct OutcomeLabels {
    const char* name;
    const char* line;
    const char* heatTitle;
    const char* heat;
    const char* relationship;
};
void showOutcome(const engine::Node& dialog, const OutcomeLabels& labels, const CNpc& npc,
                 const std::string& line, int heat);

}  // namespace social
