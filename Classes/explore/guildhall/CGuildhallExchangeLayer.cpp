#include "explore/guildhall/CGuildhallExchangeLayer.h"

#include <algorithm>

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "explore/guildhall/CGuildhallModuleFacade.h"

bool CGuildhallExchangeLayer::init() {
    if (!Screen::init() || !load(offer_.layout)) return false;
    onTap("btn_back", [this] { notify(GuildhallNote::ShowDoor); });
    bindHome(ModuleId::Guildhall);
    onTap("btn_how_get", [this] { openPopup(medal_.helpLayout); });
    onTap("btn_panel", [this] { onCickConfirmExchange(); });
    bindTabs();
    notify(GuildhallNote::CountMedals, &medal_.itemId);
    return true;
}

void CGuildhallExchangeLayer::bindTabs() {
    const auto player = DataSource::getInstance().getPlayer();
    for (int page = 1; page <= static_cast<int>(medal_.pages.size()); ++page) {
        if (page == page_) continue;
        const std::string tab = medal_.tabTo(page);
        onTap(tab, [this, page] { notify(GuildhallNote::ShowExchange, &page, kind_); });
        const int house = medal_.pages[page - 1].house;
        if (house != 0 && player && player->houses == house)
            feature::setUsable(find<engine::Button>(tab), false);
    }
}

void CGuildhallExchangeLayer::onCickConfirmExchange() {
    if (!count_) return notify(GuildhallNote::CountMedals, &medal_.itemId);
    if (*count_ < offer_.price) {
        feature::showPrompt(medal_.tooFewKey);
        return;
    }
    const MedalExchange exchange{medal_.itemId, offer_.type};
    notify(GuildhallNote::Exchange, &exchange);
}

void CGuildhallExchangeLayer::showPlayerCountNum(const int& count) {
    count_ = count;
    feature::setText(this, "label_my_youth", count);
}

void CGuildhallExchangeLayer::showExChangeResult() {
    feature::showPrompt(offer_.successKey);
    showPlayerCountNum(std::max(count_.value_or(0), offer_.price) - offer_.price);
}
