#include "explore/explore/RewardScreen.h"

#include <utility>

#include "core/constants/NetCode.h"
#include "explore/explore/CExploreModuleFacade.h"

void RewardScreen::claimReward(const EventClaim& claim) {
    if (isRefused_) {
        returnToArea(claim.area);
        return;
    }
    notify(ExploreNote::ClaimReward, &claim);
    feature::takeAnswer(weak_from_this(), NetCode::S_ERROR_RESPONSE,
                        [this](engine::AnyRef) { isRefused_ = true; });
}

void RewardScreen::showReward(RewardKind kind, const proto::ExploreResultResponseData& reward) {
    constexpr int AboveAll = 11000;
    if (std::exchange(isRewarded_, true)) return;
    addChild(engine::create<CExplorePopUpRewardLayer>(mediator(), kind, reward), AboveAll);
}
