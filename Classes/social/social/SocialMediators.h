#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"

class CNpc;

// What the module's mediators share: their screen ends with the module, and those screens that tell how many
// social actions are left sell more of them.
class SocialMediator : public feature::ScreenMediator {
  public:
    using ScreenMediator::ScreenMediator;
    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
    void onRemove() override;

    void buySocialCount(int price);

  protected:
    void showRefusedDate(engine::Node& screen, const std::shared_ptr<CNpc>& npc,
                         const CoreMVC::Notification& notification);

  private:
    void socialCountBought(const CoreMVC::Notification& answer);
    int pendingPrice_ = 0;  // of the purchase that the server has not answered yet; 0: none
};

// The list of NPCs, the screen of one of them, and the marriage cards.
class CSocialHomeMediator : public SocialMediator {
  public:
    inline static const std::string NAME = "CSocialHomeMediator";
    CSocialHomeMediator() : SocialMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
    void onRemove() override;

    int exchangesLeft() const { return exchangesLeft_; }
    void useExchange();
    // Asks for the player's marriage cards, to use one on this NPC.
    void chooseMarriageCard(const std::string& npcId);

  private:
    void showNpcs();
    void showMarriageCards(const CoreMVC::Notification& notification);

    int exchangesLeft_ = 0;
    std::string cardTarget_;  // empty: no cards were asked for
    feature::SheetGuard sheets_{Res::UI_SHEET_SOCIAL_PLIST, Res::ICON_SHEET_NPC_PLIST};
};

class CLoveValleyMediator : public SocialMediator {
  public:
    inline static const std::string NAME = "CLoveValleyMediator";
    CLoveValleyMediator() : SocialMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;
};

class CSocialGiftMediator : public SocialMediator {
  public:
    inline static const std::string NAME = "CSocialGiftMediator";
    CSocialGiftMediator() : SocialMediator(NAME) {}

    std::vector<int> listNotificationInterests() const override;
    void handleNotification(const CoreMVC::Notification& notification) override;

  private:
    std::string npcId_;  // who will get the gift
};
