#pragma once

#include "engine/ui/UILayer.h"

// Congratulates on a closer relationship, or on the marriage. A touch closes it.
class SocialUpgradeUI : public engine::UILayer {
  public:
    static std::shared_ptr<SocialUpgradeUI> createUI(bool marriage);
    explicit SocialUpgradeUI(bool marriage) : marriage_(marriage) {}
    bool init() override;

  private:
    bool marriage_;
};
