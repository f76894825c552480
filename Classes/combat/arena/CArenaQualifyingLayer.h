#pragma once

#include "combat/arena/ArenaRecords.h"
#include "combat/shared/PlayerCardScreen.h"

struct FightResultData;

// The ladder: the player's rank, the opponents on offer and the fights so far. A challenge ends with a new
// ladder, since the ranks may have changed.
class CArenaQualifyingLayer : public PlayerCardScreen {
  public:
    CArenaQualifyingLayer(std::weak_ptr<feature::ScreenMediator> mediator, RankingBattleInfo info)
        : PlayerCardScreen(std::move(mediator)), info_(std::move(info)) {}
    bool init() override;

    // Offers one more challenge to a player who has bought so many today.
    void showAddChallengeTimesDialog(int bought);
    void updateChallengeTimes();
    void updateClearChallengeCDTime();
    void showBattleRecord(const std::vector<std::string>& fights);
    void showFightResultView(FightResultData fight);

  private:
    void showOwnRank();
    void createRankingPanel();
    void showCard(const RankInfo& player) override;
    void onClickConfirmChallengeButton();
    void sendMsgAddChellengeTimes();
    void battleOverSendMsg();

    RankingBattleInfo info_;
    std::string opponentId_;  // whom the player has touched
    int opponentRank_ = 0;    // as the card tells it
};
