#pragma once

#include <vector>

#include "engine/ui/UILayer.h"

namespace proto {
class GetStockTrendResponseData;
}

// A share's price over the last seven days, today's at the right. A touch closes it.
class CStockChartsLayer : public engine::UILayer {
  public:
    explicit CStockChartsLayer(const proto::GetStockTrendResponseData& trend);
    bool init() override;

  private:
    void draw(const engine::Widget& background);
    std::vector<engine::Point> getPointVec(const engine::Widget& background) const;

    std::vector<int> prices_;
};
