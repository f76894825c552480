#include "shopping/shared/ShopScreen.h"

#include <utility>

#include "core/data/StringUtil.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/ResourceUtil.h"

using feature::setText;

bool ShopScreen::init(int moduleId, const std::string& layout, feature::Sound sound) {
    if (!Screen::init() || !load(layout)) return false;
    sound_ = sound;
    onTap(
        "btn_back", [this] { goBack(); }, sound);
    bindHome(moduleId);
    followPlayer([this] { showFunds(); });
    return true;
}

void ShopScreen::showGold(std::string_view cashLabel, std::string_view savingsLabel) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    setText(this, cashLabel, StringUtil::convertToStringW(player->gold));
    setText(this, savingsLabel, StringUtil::convertToStringW(player->deposit));
}

void GoodsShop::offer(engine::Widget& row, const Goods& goods) {
    setText(&row, terms_.row.name, goods.name);
    if (terms_.row.description) setText(&row, terms_.row.description, goods.description);
    setText(&row, terms_.row.price, priceText(goods));
    ResourceUtil::loadImg(row.find<engine::ImageView>(terms_.row.icon), goods.icon);
    feature::onTap(
        row.find<engine::Widget>(terms_.row.button), [this, goods] { buy(goods); }, sound_);
}

void GoodsShop::buy(const Goods& goods) {
    if (goods.price > fundsIn(terms_.currency)) {
        feature::showPrompt(terms_.shortageText);
        return;
    }
    ordered_ = goods;
    notify(terms_.buyNote, &goods.id);
}

void GoodsShop::purchased() {
    if (!ordered_) return;
    const Goods goods = *std::exchange(ordered_, std::nullopt);
    onceAnswered([this, goods] {
        sold(goods);  // may send a report: the receipt doesn't wait for that
        showReceipt(goods);
    });
}

void GoodsShop::showReceipt(const Goods& goods) {
    openPopup(terms_.receipt)
        .text("lab_itemName", goods.name)
        .text("lab_itemDescription", goods.description)
        .text("lab_itemPrice", amountText(goods.price, terms_.currency))
        .text("lab_myCashGod", amountText(fundsIn(terms_.currency), terms_.currency));
}
