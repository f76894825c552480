#include "shell/home/reward/CGiftBagRewardShowLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/ResourceUtil.h"
#include "engine/ui/Lists.h"

namespace {

void grow(engine::Widget& widget, float height) {
    widget.setSize({widget.size().width, widget.size().height + height});
}

}  // namespace

bool CGiftBagRewardShowLayer::init() {
    if (!Screen::init() || !load("MainGiftBagRewardShowUI.json")) return false;
    onQuietTap("btn_close", [this] { removeFromParent(); });
    showCurrencies();
    showItems();
    return true;
}

void CGiftBagRewardShowLayer::showCurrencies() {
    const auto section = find<engine::Widget>("item_1");
    const auto list = find<engine::ListView>("listView_gold");
    const auto model = find<engine::Widget>("goldPanel");
    const auto player = DataSource::getInstance().getPlayer();
    if (!section || !list || !model || !player) return;
    list->setItemModel(model);

    struct Currency {
        int granted, owned;
        const char *icon, *ownedText;
    };
    const Currency currencies[] = {
        {reward_.gold, player->gold, "cash_icon.png", "COMMON_PROMOPT_GOLD"},
        {reward_.diamond, player->diamond, "diamond_icon_2.png", "COMMON_PROMOPT_DIAMOND"},
        {reward_.credit, player->credit, "icon_common_credit.png", "COMMON_PROMOPT_CREDIT"},
        {reward_.coin, player->coin, "common_game_icon.png", "COMMON_PROMOPT_COIN"},
    };
    for (const Currency& currency : currencies) {
        if (currency.granted < 1) continue;
        const auto row = list->pushBackDefaultItem();
        const auto granted = row->find("bg1");
        feature::fillText(granted.get(), "changeNum", StringUtil::convertToStringW(currency.granted));
        if (const auto icon = row->find<engine::ImageView>("icon")) icon->loadFrame(currency.icon);
        feature::setText(
            row->find("bg2").get(), "changeNum",
            feature::languageText(currency.ownedText, StringUtil::convertToStringW(currency.owned)));
    }
    if (list->itemCount() == 0) {
        section->removeFromParent();
        return;
    }
    const float more = static_cast<float>(list->itemCount() - 1) * model->size().height + 20;
    grow(*section, more);
    grow(*list, more);
}

void CGiftBagRewardShowLayer::showItems() {
    const auto list = find<engine::ListView>("itemRewardListView");
    if (!list) return;
    if (reward_.items.empty()) {
        list->removeFromParent();
        return;
    }
    list->setItemModel(find<engine::Widget>("itemRewardDefaultItem"));
    const QVJson items = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    for (const GrantedReward::Item& granted : reward_.items) {
        const auto row = list->pushBackDefaultItem();
        if (!row) return;
        const QVJson item = items.getSubDictionary(granted.id);
        feature::fillText(row.get(), "item_name", item.getItemStringValue("name"), granted.count);
        feature::setText(row.get(), "item_description", item.getItemStringValue("description"));
        if (const auto icon = row->find<engine::ImageView>("icon"))
            ResourceUtil::loadImg(icon, item.getItemStringValue("ico"));
    }
}
