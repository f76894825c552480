#include "shell/home/CMainMediator.h"

#include "core/modules/PipeManager.h"
#include "shell/home/CMainActionLayer.h"
#include "shell/home/CMainLayer.h"
#include "shell/home/CMainModuleFacade.h"
#include "shell/home/CMainTodayNewsShowLayer.h"
#include "shell/home/reward/CGiftBagRewardShowLayer.h"

std::vector<int> CMainMediator::listNotificationInterests() const {
    return {PipeCode::P_BACK_HOME,    MainNote::RewardGranted, MainNote::Trend,      MainNote::TodayNews,
            MainNote::GiftBagGranted, MainNote::SocialTips,    MainNote::ShowArrival};
}

void CMainMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto home = screen<CMainLayer>();
    switch (notification.getName()) {
        case PipeCode::P_BACK_HOME:
            showHome();
            break;
        case MainNote::RewardGranted:
            if (const auto* reward = notification.body<const MainRewardInfo>(); home && reward)
                home->getRewardUpdateRes(*reward);
            break;
        case MainNote::Trend:
            if (const auto* trend = notification.body<const CTodayTrend>(); home && trend)
                home->dynamicInfoRes(*trend);
            break;
        case MainNote::TodayNews:
            showTodayNews(notification);
            break;
        case MainNote::GiftBagGranted:
            showGiftBag(notification);
            break;
        case MainNote::SocialTips:
            if (const auto* texts = notification.body<const std::vector<std::string>>(); home && texts)
                home->showSocialTipMsg(*texts);
            break;
        case MainNote::ShowArrival:
            show<CMainActionLayer>(feature::ViewSlot::MainWithoutNavigator);
            break;
    }
}

// A home screen that is still shown is shown again: the scene rebuilds the menu around it.
void CMainMediator::showHome() {
    if (const auto home = screen<CMainLayer>())
        feature::showView(home, feature::ViewSlot::Main);
    else
        show<CMainLayer>(feature::ViewSlot::Main);
    PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_GUIDE);
}

// The pop-ups are not linked: the home screen stays below them.
void CMainMediator::showTodayNews(const CoreMVC::Notification& notification) {
    const auto* news = notification.body<const std::vector<CompanyTipNewsMsg>>();
    if (news && notification.getType() == 1)
        feature::showView(engine::create<CMainTodayNewsShowLayer>(*news), feature::ViewSlot::Tip);
}

void CMainMediator::showGiftBag(const CoreMVC::Notification& notification) {
    if (const auto* reward = notification.body<const MainRewardInfo>())
        feature::showView(engine::create<CGiftBagRewardShowLayer>(*reward), feature::ViewSlot::Tip);
}
