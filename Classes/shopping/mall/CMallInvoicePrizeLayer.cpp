#include "shopping/mall/CMallInvoicePrizeLayer.h"

#include <cmath>

#include "core/feature/Widgets.h"
#include "engine/ui/Layout.h"

bool CMallInvoicePrizeLayer::init() {
    const auto invoice = UILayer::init() ? engine::loadLayout("CMallTopGradeInvoiceUI.json") : nullptr;
    if (!invoice) return false;
    addChild(invoice);
    if (receipt_ > 0) feature::setText(this, "lab_receipt", receipt_);
    cover_ = find<engine::Widget>("img_receopt_top");
    return true;
}

void CMallInvoicePrizeLayer::onTouchEnded(const engine::Touch& touch) {
    constexpr float Wipe = 20;
    if (revealed_) {
        removeFromParent();
        return;
    }
    if (touchedWidget() == cover_ && std::abs(touch.position.x - touch.start.x) > Wipe) {
        revealed_ = true;
        cover_->scaleX = 0;
    }
    UILayer::onTouchEnded(touch);
}
