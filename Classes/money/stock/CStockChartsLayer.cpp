#include "money/stock/CStockChartsLayer.h"

#include <algorithm>

#include "Finance.pb.h"
#include "core/data/StringUtil.h"
#include "core/feature/Views.h"
#include "core/feature/Widgets.h"
#include "engine/scene/Line.h"
#include "engine/ui/Layout.h"

namespace {
constexpr std::size_t Days = 7;
constexpr int SmallestScale = 60;  // so that a low price doesn't fill the height
}  // namespace

CStockChartsLayer::CStockChartsLayer(const proto::GetStockTrendResponseData& trend) {
    for (const proto::Property& day : trend.trend()) prices_.push_back(StringUtil::getIntValue(day.value()));
}

bool CStockChartsLayer::init() {
    if (!UILayer::init()) return false;
    const auto root = engine::loadLayout("StockStepPanelUI.json");
    if (!root) return false;
    addChild(root);
    feature::onTap(
        root, [this] { removeFromParent(); }, feature::Sound::Prompt);
    const auto background = find<engine::Widget>("img_step_bg");
    if (background && prices_.size() == Days) draw(*background);
    return true;
}

void CStockChartsLayer::draw(const engine::Widget& background) {
    const auto points = getPointVec(background);
    for (std::size_t day = 1; day < points.size(); ++day)
        background.parent()->addChild(std::make_shared<engine::Line>(points[day - 1], points[day]));
    for (const engine::Point point : points) {
        const auto dot = std::make_shared<engine::ImageView>("stack_point.png");
        dot->setPosition(point);
        background.parent()->addChild(dot);
    }
}

// The background's position is its lower right corner, and the latest price comes first.
std::vector<engine::Point> CStockChartsLayer::getPointVec(const engine::Widget& background) const {
    const auto [width, height] = background.size();
    const float step = width * 0.125f;
    const int highest = std::max(SmallestScale, *std::ranges::max_element(prices_));
    std::vector<engine::Point> points;
    engine::Point point = background.position();
    for (const int price : prices_) {
        point.x -= step;
        const float share = static_cast<float>(price) / static_cast<float>(highest);
        points.push_back({point.x, background.position().y + share * height});
    }
    return points;
}
