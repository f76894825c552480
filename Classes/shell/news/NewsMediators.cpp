#include "shell/news/NewsMediators.h"

#include "shell/news/CAchievementMainLayer.h"
#include "shell/news/CNewsHeadlineNewsLayer.h"
#include "shell/news/CNewsModuleFacade.h"
#include "shell/news/CNewsTodayTrendsLayer.h"

using feature::ViewSlot;

CNewsMediator::CNewsMediator() : NewsPageMediator(NAME) {
    opens<CNewsHeadlineNewsLayer, CityNewsInfo>(NewsNote::ShowHeadline, ViewSlot::Second);
    tells(NewsNote::RedPacketClaimed, &CNewsHeadlineNewsLayer::getRedPacketRes);
}

CNewsTodayTrendsMediator::CNewsTodayTrendsMediator() : NewsPageMediator(NAME) {
    opens<CNewsTodayTrendsLayer>(NewsNote::ShowTrends, ViewSlot::Second);
}

CAchievementMediator::CAchievementMediator() : NewsPageMediator(NAME) {
    opens<CAchievementMainLayer, AchievementStates>(NewsNote::ShowAchievements, ViewSlot::Second);
    tells(NewsNote::AchievementClaimed, &CAchievementMainLayer::getRewardRes);
}
