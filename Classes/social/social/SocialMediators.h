#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

struct CItem;
namespace proto {
class GetAddSocialCountResponseData;
}

// What the module's mediators share: their screen ends with the module.
class SocialMediator : public feature::ScreenMediator {
  public:
    using ScreenMediator::ScreenMediator;
    void onRemove() override { closeScreen(); }
};

// Those of the screens that tell how many social actions are left, and sell more of them.
class SocialCountMediator : public SocialMediator {
  public:
    explicit SocialCountMediator(const std::string& name);
    void buySocialCount(int price);

  private:
    void offerSocialCount(const proto::GetAddSocialCountResponseData& offer);
    void socialCountBought();
    int pendingPrice_ = 0;  // of the purchase that the server has not answered yet; 0: none
};

// The list of NPCs, the screen of one of them, and the marriage cards.
class CSocialHomeMediator : public SocialCountMediator {
  public:
    inline static const std::string NAME = "CSocialHomeMediator";
    CSocialHomeMediator();
    void onRemove() override;

    int exchangesLeft() const { return exchangesLeft_; }
    void useExchange();
    // Asks for the player's marriage cards, to use one on this NPC.
    void chooseMarriageCard(const std::string& npcId);

  private:
    void showNpcs(const CoreMVC::Notification& notification);
    void openNpc(const CoreMVC::Notification& notification);
    void awaitRefusal(const std::string& npcId);

    int exchangesLeft_ = 0;
    feature::SheetGuard sheets_{Res::UI_SHEET_SOCIAL_PLIST, Res::ICON_SHEET_NPC_PLIST};
};

class CLoveValleyMediator : public SocialCountMediator {
  public:
    inline static const std::string NAME = "CLoveValleyMediator";
    CLoveValleyMediator();
};

class CSocialGiftMediator : public SocialMediator {
  public:
    inline static const std::string NAME = "CSocialGiftMediator";
    CSocialGiftMediator();

  private:
    void chooseNpc(const std::string& npcId) { npcId_ = npcId; }
    void showGifts(const std::vector<CItem>& gifts);
    std::string npcId_;  // who will get the gift
};
