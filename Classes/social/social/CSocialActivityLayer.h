#pragma once

#include <array>

#include "core/feature/Screen.h"
#include "social/social/CSocialModuleFacade.h"

class CNpc;

namespace proto {
class NoSocialIntercourseResponseData;
class RollSheetResponseData;
}  // namespace proto

// What the player can do with one NPC: activities, the exchange of cards, or the answer to an invitation.
class CSocialActivityLayer : public feature::Screen {
  public:
    CSocialActivityLayer(std::weak_ptr<feature::ScreenMediator> mediator, const std::string& npcId,
                         NpcView view);
    bool init() override;

    void showRollSheetView(const proto::RollSheetResponseData& result);
    void showRefuseSocialView(const proto::NoSocialIntercourseResponseData& reply);
    void dotHaveGift();
    void updateCard();

  private:
    void showView(NpcView view);
    std::shared_ptr<engine::Widget> openView(const std::string& layout);
    void showActivityView();
    void showMeans();  // what the player has left for activities
    void showExchangeView();
    void showAskDatingView();
    void showNpcCard(bool canSocialise, bool canExchange, bool canMarry);

    // Each tells the player why not, if so.
    bool maySocialise();
    bool mayTalk();
    bool maySpendNight();

    void visitLoveValley();
    void spendNight();
    void chooseCard(int slot, int card);  // slot 1 or 2; 0: none
    void exchangeCard();

    const std::shared_ptr<CNpc> npc_;
    const NpcView firstView_;
    std::weak_ptr<engine::Widget> view_;
    int selectedCard_ = 0;
    std::array<int, 6> attributesBefore_{};  // the night together
};
