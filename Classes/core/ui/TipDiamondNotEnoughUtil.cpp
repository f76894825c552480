#include "core/ui/TipDiamondNotEnoughUtil.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/TipUI.h"
#include "engine/base/Log.h"

namespace {

QVJson rowOf(DiamondNotEnoughFeatures feature) {
    return ConfigManager::getInstance()
        .getConfig(Res::DATA_TIP_NOT_ENOUGH_DIAMOND_JSON)
        .getSubDictionary(static_cast<int>(feature));
}

}  // namespace

int TipDiamondNotEnoughUtil::priceOf(DiamondNotEnoughFeatures feature) {
    return rowOf(feature).getItemIntValue("count");
}

bool TipDiamondNotEnoughUtil::hasEnoughDiamonds(DiamondNotEnoughFeatures feature, int price) {
    if (price == TablePrice) price = priceOf(feature);
    if (price == TablePrice)
        engine::assertion("Need diamond count is dynamic,please transfer it with second param.");
    const auto player = DataSource::getInstance().getPlayer();
    return player && price > 0 && player->diamond >= price;
}

void TipDiamondNotEnoughUtil::showNotEnoughDiamondTip(engine::Node& screen,
                                                      DiamondNotEnoughFeatures feature) {
    const auto tip = TipUI::createWithJson("Tip2UI.json");
    if (!tip) return;
    tip->setBody(rowOf(feature).getItemStringValue("text"));
    screen.addChild(tip);
}
