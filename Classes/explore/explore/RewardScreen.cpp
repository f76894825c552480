#include "explore/explore/RewardScreen.h"

#include <utility>

#include "explore/explore/CExploreModuleFacade.h"

void RewardScreen::claimReward(const EventClaim& claim) {
    if (isRefused_) {
        returnToArea(claim.area);
        return;
    }
    notify(ExploreNote::ClaimReward, &claim);
    onceAnswered([this] { isRefused_ = !isRewarded_; });
}

void RewardScreen::showReward(RewardKind kind, const proto::ExploreResultResponseData& reward) {
    if (std::exchange(isRewarded_, true)) return;
    onceAnswered([this, kind, reward] {
        constexpr int AboveAll = 11000;
        addChild(engine::create<CExplorePopUpRewardLayer>(mediator(), kind, reward), AboveAll);
    });
}
