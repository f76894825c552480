#include "shell/news/NewsMediators.h"

#include "shell/news/CAchievementMainLayer.h"
#include "shell/news/CNewsHeadlineNewsLayer.h"
#include "shell/news/CNewsModuleFacade.h"
#include "shell/news/CNewsTodayTrendsLayer.h"

using feature::ViewSlot;

std::vector<int> CNewsMediator::listNotificationInterests() const {
    return {NewsNote::ShowHeadline, NewsNote::RedPacketClaimed};
}

void CNewsMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const auto* news = notification.body<const CityNewsInfo>())
        show<CNewsHeadlineNewsLayer>(ViewSlot::Second, *news);
    if (const auto* packet = notification.body<const RedPacket>())
        if (auto page = screen<CNewsHeadlineNewsLayer>()) page->getRedPacketRes(*packet);
}

std::vector<int> CNewsTodayTrendsMediator::listNotificationInterests() const {
    return {NewsNote::ShowTrends};
}

void CNewsTodayTrendsMediator::handleNotification(const CoreMVC::Notification&) {
    show<CNewsTodayTrendsLayer>(ViewSlot::Second);
}

std::vector<int> CAchievementMediator::listNotificationInterests() const {
    return {NewsNote::ShowAchievements, NewsNote::AchievementClaimed};
}

void CAchievementMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const auto* states = notification.body<const AchievementStates>())
        show<CAchievementMainLayer>(ViewSlot::Second, *states);
    else if (auto page = screen<CAchievementMainLayer>())
        page->getRewardRes();
}
