#pragma once

#include <string>

#include "core/feature/Widgets.h"

class CNpc;

namespace social {

// Ends the module, which takes its screen along.
void leave();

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
