#include "money/stock/CStockDoorLayer.h"

#include "core/data/DateUtil.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/LevelOpenUtil.h"
#include "core/ui/MoveUFOAction.h"
#include "engine/ui/Layout.h"
#include "money/shared/Notice.h"
#include "money/stock/CStockModuleFacade.h"

namespace {
constexpr const char* LayoutFile = "StockUI.json";
constexpr int MarketHours = 3;
}  // namespace

bool CStockDoorLayer::init() {
    if (!DoorLayer::init(ModuleId::Stock, LayoutFile)) return false;
    LevelOpenUtil::setLevelTipVisible(find<engine::Widget>("btn_my_stock"), ELevelOpen::MyStocks);
    LevelOpenUtil::setLevelTipVisible(find<engine::Widget>("btn_VS"), ELevelOpen::StockDuel);
    onTap("btn_my_stock", [this] { showHoldings(); });
    onTap("btn_VS", [this] { showBets(); });
    engine::playLayoutAnimation(LayoutFile, "Animation0");
    addShips(*this, Ships::Both, "tree_1");
    return true;
}

bool CStockDoorLayer::isOpen() {
    if (DateUtil::isOnTime(MarketHours)) return true;
    money::showNotice(*this, "CSTOCK_SALE_ERROR_TITLE_6", "CSTOCK_SALE_ERROR_MAINTITLE_6",
                      feature::languageText("CSTOCK_SALE_ERROR_DESCRPTION_6"));
    return false;
}

void CStockDoorLayer::showHoldings() {
    if (isOpen() && !LevelOpenUtil::isShowLevelTip(ELevelOpen::MyStocks)) notify(StockNote::GetHoldings);
}

void CStockDoorLayer::showBets() {
    if (!isOpen() || LevelOpenUtil::isShowLevelTip(ELevelOpen::StockDuel)) return;
    const auto player = DataSource::getInstance().getPlayer();
    if (player && player->hasEnterprise())
        notify(StockNote::GetBets);
    else
        feature::showPrompt("CMALL_DONT_HAVE_COMPANY_PROMTP", 10);
}
