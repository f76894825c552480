#include "shell/news/CNewsTodayTrendsLayer.h"

#include <numeric>

#include "core/model/DataSource.h"
#include "engine/ui/Lists.h"
#include "shell/news/CNewsModuleFacade.h"

bool CNewsTodayTrendsLayer::init() {
    if (!NewsPage::init() || !load("TodayTrendsUI.json")) return false;
    initeTrendsList();
    bindPages([this] { leaveForExplore(); }, [this] { notify(NewsNote::GetHeadline); });
    return true;
}

void CNewsTodayTrendsLayer::initeTrendsList() {
    const auto list = find<engine::ListView>("trends_list");
    if (!list) return;
    list->setItemModel(find<engine::Widget>("item_panel"));
    for (const CTodayTrend& trend : DataSource::getInstance().todayTrends()) {
        const auto row = list->pushBackDefaultItem();
        feature::setText(row.get(), "trend_type_label", trend.playerName);
        feature::setText(row.get(), "trend_info_label",
                         std::accumulate(trend.infoVec.begin(), trend.infoVec.end(), std::string()));
    }
}
