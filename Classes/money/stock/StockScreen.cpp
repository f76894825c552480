#include "money/stock/StockScreen.h"

#include <algorithm>

#include "core/constants/Res.h"
#include "core/data/Clamped.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "money/shared/Amounts.h"
#include "money/stock/CStockChartsLayer.h"
#include "money/stock/CStockModuleFacade.h"

using feature::languageText;
using feature::setText;

namespace {
constexpr const char* AmountBox = "inputPrice";
}

bool StockScreen::init(const std::string& layout) {
    if (!Screen::init() || !load(layout)) return false;
    onTap("btn_back", [this] { notify(StockNote::ShowEntrance); });
    bindHome(ModuleId::Stock);
    followPlayer([this] { updateHeadShow(); });
    return true;
}

void StockScreen::updateHeadShow() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    setText(this, "lab_cash_god", StringUtil::convertToStringW(player->gold));
    setText(this, "lab_save_god", StringUtil::convertToStringW(player->deposit));
    setText(this, "lab_nowLogic", languageText("CHAT_SKILL_TEACH_SKILL_POINT", player->logic_attr));
}

void StockScreen::showEnterprise(const proto::StockInfo& stock) {
    const QVJson limits = ConfigManager::getInstance()
                              .getConfig(Res::DATA_COMPANY_JSON)
                              .getSubDictionary(stock.enterpriselevel());
    setText(this, "companyName", stock.enterprisename());
    setText(this, "labe_level", languageText("COMMON_LEVEL", stock.enterpriselevel()));
    setText(this, "label_staffNum",
            languageText("COMMON_TWO_NUMBER", stock.employees(), limits.getItemIntValue("staff_max")));
    setText(this, "label_yestoday",
            languageText("COMMON_TWO_NUMBER", stock.receptionnum(), limits.getItemIntValue("visit_max")));
    setText(this, "label_last", languageText("STCOK_STAFF_NUMBER", stock.laststocknum()));
    onTap("btn_stockstep", [this, bossId = stock.bossid()] { notify(StockNote::GetTrend, &bossId); });
}

void StockScreen::showTrend(const proto::GetStockTrendResponseData& trend) {
    if (const auto chart = engine::create<CStockChartsLayer>(trend)) addChild(chart);
}

feature::Dialog StockScreen::openPanel(const std::string& layout, feature::Sound sound) {
    auto panel = load(layout);
    feature::onTap(
        panel, [](engine::Widget& touched) { touched.removeFromParent(); }, sound);
    panels_.push_back(panel);
    return panel;
}

void StockScreen::clearPromopt() {
    for (const auto& panel : std::exchange(panels_, {}))
        if (const auto open = panel.lock()) open->removeFromParent();
}

void StockScreen::bindAmount(const feature::Dialog& panel, int maximum, int unit,
                             feature::TapAction confirm) {
    if (!panel) return;
    panel.onTap("btn_confrim_sale", std::move(confirm));
    const auto box = panel->find<engine::TextField>(AmountBox);
    const auto slider = panel->find<engine::Slider>("sale_slider");
    if (!box || !slider) return;
    box->onEdit([most = maximum / unit](engine::TextField& typed, engine::TextField::Event event) {
        if (event == engine::TextField::Event::Changed && StringUtil::getIntValue(typed.text()) > most)
            typed.setText(std::to_string(most));
    });
    slider->onPercentChanged([maximum, unit, target = std::weak_ptr(box)](engine::Slider& moved) {
        const int units = moved.percent() == 0 ? 1 : money::unitsAt(moved.percent(), maximum, unit);
        if (const auto field = target.lock()) field->setText(std::to_string(units));
    });
}

int StockScreen::chosenAmount(int unit) const {
    const auto box = find<engine::TextField>(AmountBox);
    return box ? clamped(std::int64_t{StringUtil::getIntValue(box->text())} * unit) : 0;
}

bool StockScreen::isLogicalEnough() {
    constexpr int Needed = 50;
    const auto player = DataSource::getInstance().getPlayer();
    return player && player->logic_attr >= Needed;
}
