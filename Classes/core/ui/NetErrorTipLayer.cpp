#include "core/ui/NetErrorTipLayer.h"

#include <cstdlib>

#include "core/constants/NetCode.h"
#include "core/feature/Widgets.h"
#include "core/net/CNetManager.h"
#include "engine/services/NotificationCenter.h"
#include "engine/ui/Layout.h"

bool NetErrorTipLayer::init() {
    if (!UILayer::init()) return false;
    touchPriority = -20000;  // before every other layer's
    const auto layout = engine::loadLayout("NetErrorTipUI.json");
    if (!layout) return false;
    addChild(layout);
    if (auto person = find<engine::ImageView>("person_img"))
        person->loadFrame("load_person_" + std::to_string(lrand48() % 8) + ".png");
    feature::setShown(find<engine::Widget>("close_btn"), false);
    feature::onQuietTap(find<engine::Widget>("retry_btn"), [this] { retry(); });
    return true;
}

bool NetErrorTipLayer::onTouchBegan(const engine::Touch& touch) {
    UILayer::onTouchBegan(touch);
    return true;
}

void NetErrorTipLayer::retry() {
    removeFromParent();
    engine::NotificationCenter& center = engine::NotificationCenter::instance();
    center.post(NetCode::G_NET_WAIT_CLOSE);
    if (failed_ == Failed::Download) {
        center.post(NetCode::G_DOWNLOAD_ASSETS_RETRY);
    } else {
        CNetManager::getInstance().retryFailedRequests();
    }
}
