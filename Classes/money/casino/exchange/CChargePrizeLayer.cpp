#include "money/casino/exchange/CChargePrizeLayer.h"

#include <array>

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/ResourceUtil.h"
#include "money/casino/exchange/CRechargeModuleFacade.h"

namespace {

constexpr std::array Prices{200, 50, 20};  // prize points
constexpr int Prizes = Prices.size();      // numbered from 0; their widgets from 1

std::string tabOf(int prize) {
    return "btn_coin_" + std::to_string(prize + 1);
}
std::string panelOf(int prize) {
    return "panel_bg" + std::to_string(prize + 1);
}

}  // namespace

bool CChargePrizeLayer::init() {
    if (!ExchangeScreen::init("ChargePrizeUI.json")) return false;
    bindPanel("panel_noprize");
    for (int prize = 0; prize < Prizes; ++prize) {
        onTap(tabOf(prize), [this, prize] { select(prize); });
        if (const auto panel = find(panelOf(prize)))
            feature::onTap(panel->find<engine::Widget>("btn_diamond"), [this, prize] { exchange(prize); });
    }
    select(0);
    followPlayer([this] { showPoints(); });
    return true;
}

void CChargePrizeLayer::select(int prize) {
    for (int other = 0; other < Prizes; ++other) {
        if (const auto tab = find<engine::Widget>(tabOf(other))) tab->bright = other != prize;
        showPanel(panelOf(other), other == prize);
    }
}

void CChargePrizeLayer::exchange(int prize) {
    const auto player = DataSource::getInstance().getPlayer();
    if (player && player->prizeCode >= Prices[prize])
        notify(ExchangeNote::ExchangePrize, &prize);
    else
        showPanel("panel_noprize");
}

void CChargePrizeLayer::showPoints() {
    if (const auto player = DataSource::getInstance().getPlayer())
        feature::setText(this, "label_my_coin", player->prizeCode);
}

void CChargePrizeLayer::showResult(const int& itemId) {
    const std::string id = std::to_string(itemId);
    const QVJson item = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON).getSubDictionary(id);
    feature::setText(this, "itemName", item.getItemStringValue("name"));
    ResourceUtil::setLabelColor(find<engine::Label>("itemName"), id);
    feature::setText(this, "iteminfo", item.getItemStringValue("description"));
    ResourceUtil::loadImg(find<engine::ImageView>("itemImg"), item.getItemStringValue("ico"));
    showPoints();
    showPanel("panel_result");
}
