#pragma once

#include "core/feature/Screen.h"

// Announces a boss for a moment, then leads to the challenge.
class MetBossScreen : public feature::Screen {
  public:
    using Screen::Screen;

  protected:
    bool init(const std::string& layout);
};

class CDuplicateMetMinBossLayer : public MetBossScreen {
  public:
    using MetBossScreen::MetBossScreen;
    bool init() override { return MetBossScreen::init("DuplicatecopyMetMinBoss.json"); }
};

class CDuplicateMetBigBossLayer : public MetBossScreen {
  public:
    using MetBossScreen::MetBossScreen;
    bool init() override;
};
