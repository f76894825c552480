#pragma once

#include "social/social/SocialItemLayer.h"

namespace proto {
class SendGiftResponseData;
}

// The gifts that the player can give to an NPC.
class CSocialGiftLayer : public SocialItemLayer {
  public:
    using SocialItemLayer::SocialItemLayer;
    bool init() override;
    void showSendGiftView(const proto::SendGiftResponseData& reply);

  private:
    void give(const CItem& gift) override;
};
