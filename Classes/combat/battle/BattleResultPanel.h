#pragma once

#include "core/data/QVJson.h"
#include "core/model/FightResultData.h"
#include "engine/ui/Widget.h"

// Fills the panel that ends a replay: who won, and what the player gained and lost. `texts` is the fight's
// row of the table of fights.
void showFightResult(const engine::Widget& panel, const FightResultData& fight, const QVJson& texts);
