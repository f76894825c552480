#pragma once

#include "core/feature/ScreenMediator.h"

// Synthesis, which makes one item of several: its entrance, and the screens for crystals and friend cards.
class CCompoundMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CCompoundMediator";
    CCompoundMediator();

  private:
    void showCrystals(const CoreMVC::Notification& notification);
    void synthesised();
};
