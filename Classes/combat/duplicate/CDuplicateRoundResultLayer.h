#pragma once

#include <functional>

#include "combat/duplicate/RescueRun.h"
#include "core/feature/Screen.h"

// The report of a stage that was won, over the map: how far the rescue is, and how the friends did.
class CDuplicateRoundResultLayer : public feature::Screen {
  public:
    // `goOn` runs at each touch on the button; the report closes when it returns true.
    CDuplicateRoundResultLayer(std::shared_ptr<RescueRun> run, std::vector<SquadResult> others,
                               std::function<bool()> goOn)
        : run_(std::move(run)), others_(std::move(others)), goOn_(std::move(goOn)) {}
    bool init() override;

  private:
    std::shared_ptr<RescueRun> run_;
    std::vector<SquadResult> others_;
    std::function<bool()> goOn_;
};
