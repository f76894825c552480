#pragma once

#include "social/social/SocialItemLayer.h"

// The player's marriage cards, of which one can be used on an NPC.
class CSocialJinLuanCardListLayer : public SocialItemLayer {
  public:
    using SocialItemLayer::SocialItemLayer;
    bool init() override;
    void useCardRes();

  private:
    void give(const CItem& card) override;
};
