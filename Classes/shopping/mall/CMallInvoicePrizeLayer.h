#pragma once

#include "engine/ui/UILayer.h"

// The receipt of a visit, which may win a prize. The player wipes off its cover; the next touch closes it.
class CMallInvoicePrizeLayer : public engine::UILayer {
  public:
    // 0: the layout's own text.
    explicit CMallInvoicePrizeLayer(int receipt) : receipt_(receipt) {}
    bool init() override;
    void onTouchEnded(const engine::Touch& touch) override;

  private:
    const int receipt_;
    std::shared_ptr<engine::Widget> cover_;
    bool revealed_ = false;
};
