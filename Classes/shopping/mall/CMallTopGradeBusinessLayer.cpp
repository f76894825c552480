#include "shopping/mall/CMallTopGradeBusinessLayer.h"

#include <algorithm>

#include "Consume.pb.h"
#include "core/constants/Res.h"
#include "core/data/Clamped.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "shopping/mall/CMallInvoicePrizeLayer.h"
#include "shopping/mall/CMallModuleFacade.h"

bool CMallTopGradeBusinessLayer::init() {
    readBusinesses();
    return BusinessScreen::init(ModuleId::Mall, "CMallTopGradeBusinessUI.json", "listView", 0);
}

void CMallTopGradeBusinessLayer::readBusinesses() {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_MALL_JSON);
    for (int number = 1; number <= table.getItemCount(); ++number) {
        const QVJson row = table.getSubDictionary(number);
        if (!row) continue;
        Business business{.id = std::to_string(row.getItemIntValue("id")),
                          .name = row.getItemStringValue("name"),
                          .price = row.getItemIntValue("price"),
                          .attribute = row.getItemIntValue("type", 1) - 1};
        for (int i = 0; i < AttributeCount; ++i) business.gains[i] = row.getItemIntValue(Attributes[i].name);
        businesses_.push_back(std::move(business));
    }
}

void CMallTopGradeBusinessLayer::addRows(int tab) {
    for (const Business& business : businesses_)
        if (business.attribute == tab) fillRow(*addRow(business), business);
}

void CMallTopGradeBusinessLayer::fillRow(engine::Widget& row, const Business& business) {
    constexpr engine::Color Yellow{255, 255, 0};
    const Attribute& raised = Attributes[business.attribute];
    if (business.gains[business.attribute] > 0)
        for (const char* name : {raised.gainLabel, raised.gainTitle})
            if (const auto label = row.find<engine::Label>(name)) label->color = Yellow;
    feature::onQuietTap(row.find<engine::Widget>("btn_confimBuy"), [this, business] { visit(business); });
}

void CMallTopGradeBusinessLayer::visit(const Business& business) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    if (player->consumeCount <= 0) {
        notify(MallNote::GetExtraConsumptions);
        return;
    }
    if (business.price > player->gold) {
        openPopup("HomePlaceNoMoneyUI.json");
        return;
    }
    visited_ = business;
    for (int i = 0; i < AttributeCount; ++i) {
        const std::int64_t most = (*player).*Attributes[i].most;
        const int room = clamped(most - (*player).*Attributes[i].value);
        visited_.gains[i] = std::clamp(business.gains[i], 0, std::max(room, 0));
    }
    notify(MallNote::Consume, &business.id);
}

void CMallTopGradeBusinessLayer::buyFinish(const proto::ConsumeSysEnterpriseResponseData& result) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    const auto dialog = openPopup("CMallTopGradeBuySuccessUI.json", [this, receipt = result.receipt()] {
        addChild(engine::create<CMallInvoicePrizeLayer>(receipt));
    });
    showGains(dialog.get(), *player, visited_.gains);
    dialog.text("lab_itemPrice", amountText(visited_.price, Currency::Gold))
        .text("lab_myCashGod", amountText(player->gold, Currency::Gold))
        .text("lab_player_consumer", feature::languageText("CBD_SURPLUS_EXPENSE_TIME", player->consumeCount));
}

void CMallTopGradeBusinessLayer::noneLeft(const proto::GetAddConsumeCountResponseData&) {
    feature::showPrompt("MALL_NO_CONSUMPTION_LEFT");
}
