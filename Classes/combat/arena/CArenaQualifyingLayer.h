#pragma once

#include "combat/arena/ArenaRecords.h"
#include "combat/shared/PlayerCardScreen.h"
#include "core/feature/PendingFight.h"

struct FightResultData;
namespace proto {
class GetChallengeFightRecordResponseData;
class GetRankingBattleAddCountResponseData;
}  // namespace proto

// The ladder: the player's rank, the opponents on offer and the fights so far. A challenge ends with a new
// ladder, since the ranks may have changed.
class CArenaQualifyingLayer : public PlayerCardScreen {
  public:
    CArenaQualifyingLayer(std::weak_ptr<feature::ScreenMediator> mediator, RankingBattleInfo info)
        : PlayerCardScreen(std::move(mediator)), info_(std::move(info)) {}
    bool init() override;

    void showBattleRecord(const proto::GetChallengeFightRecordResponseData& fights);
    // Offers one more challenge, unless the player has bought too many today.
    void showAddChallengeTimesDialog(const proto::GetRankingBattleAddCountResponseData& bought);
    void updateChallengeTimes();
    void updateClearChallengeCDTime();
    void challengeAccepted() { challenge_.accepted(); }
    void showFightResultView(const FightResultData& result);

  private:
    void showOwnRank();
    void createRankingPanel();
    void showCard(const std::string& opponentId, const RankInfo& opponent);
    void onClickConfirmChallengeButton(const std::string& opponentId);
    void sendMsgAddChellengeTimes();
    void battleOverSendMsg();

    RankingBattleInfo info_;
    feature::PendingFight challenge_{*this};
    int opponentRank_ = 0;  // as the card tells it
};
