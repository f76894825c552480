#include "shell/home/CMainMediator.h"

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeManager.h"
#include "shell/home/CMainActionLayer.h"
#include "shell/home/CMainLayer.h"
#include "shell/home/CMainModuleFacade.h"
#include "shell/home/CMainTodayNewsShowLayer.h"
#include "shell/home/reward/CGiftBagRewardShowLayer.h"

CMainMediator::CMainMediator() : ScreenMediator(NAME) {
    opens<CMainActionLayer>(MainNote::ShowArrival);
    tells(PipeCode::P_BACK_HOME, &CMainMediator::showHome);
    tells(MainNote::RewardGranted, &CMainMediator::takeReward);
    tellsOnceAnswered(MainNote::GiftBagGranted, &CMainMediator::showGiftBag);
    tells(MainNote::TodayNews, &CMainMediator::showTodayNews);
    tells(MainNote::Trend, &CMainLayer::dynamicInfoRes);
    tells(MainNote::SocialTips, &CMainLayer::showSocialTipMsg);
}

// A home screen that is still shown is shown again: the scene rebuilds the menu around it.
void CMainMediator::showHome() {
    if (const auto home = screen<CMainLayer>())
        feature::showView(home, feature::ViewSlot::Main);
    else
        show<CMainLayer>(feature::ViewSlot::Main);
    PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_GUIDE);
}

// Also while the player is elsewhere: a reward that was collected isn't offered again.
void CMainMediator::takeReward(const GrantedReward& reward) {
    if (const auto player = DataSource::getInstance().getPlayer())
        player->deleteRewardInfo(reward.type, reward.id);
    if (const auto home = screen<CMainLayer>()) home->getRewardUpdateRes(reward);
}

// The pop-ups are not linked: the home screen stays below them.
void CMainMediator::showGiftBag(const GrantedReward& reward) {
    feature::showView(engine::create<CGiftBagRewardShowLayer>(reward), feature::ViewSlot::Tip);
}

// Other places ask for news of their own, whose answers are no business of the city's.
void CMainMediator::showTodayNews(const CoreMVC::Notification& notification) {
    const auto* news = notification.body<const std::vector<CompanyTipNewsMsg>>();
    if (news && notification.getType() == 1 && screen<CMainLayer>())
        feature::showView(engine::create<CMainTodayNewsShowLayer>(*news), feature::ViewSlot::Tip);
}
