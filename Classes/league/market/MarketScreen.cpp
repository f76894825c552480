/*
 * Holds what the market's screens have in common: loading a layout with its navigation and
 * optional list, and filling in the balance, item and time texts. A screen calls init first, since
 * that is what sets items_.
 */
#include "league/market/MarketScreen.h"

#include <cstdlib>

#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/ResourceUtil.h"

bool MarketScreen::init(const std::string& layout, int backNote) {
    if (!Screen::init() || !load(layout)) return false;
    onTap("btn_back", [this, backNote] { notify(backNote); });
    bindHome(ModuleId::League);
    // A layout without this list is allowed and leaves items_ null, so code that uses the list has
    // to check.
    items_ = findOptional<engine::ListView>("item_list");
    if (items_) items_->setItemModel(items_->find<engine::Widget>("item_panel"));
    return true;
}

void MarketScreen::showDiamonds() {
    if (const auto player = DataSource::getInstance().getPlayer())
        feature::setText(this, "diamond_label", player->diamond);
}

void showItem(const engine::Node& where, const MarketItem& item, std::string_view name,
              std::string_view description) {
    ResourceUtil::loadImg(where.find<engine::ImageView>("item_icon"), item.icon);
    feature::setText(&where, name, item.name);
    if (const auto label = where.find<engine::Label>(name)) label->color = item.color;
    feature::setText(&where, description, item.description);
}

std::string timeLeftText(int seconds) {
    constexpr int Day = 24 * 60 * 60;
    // Whole days count and the rest is dropped: 200000 seconds give 2, and 80000 give 0, which
    // picks the text without a number. The sign is dropped too.
    const int days = std::abs(seconds / Day);
    // The texts begin with a placeholder for what the time belongs to, which the market leaves empty.
    return days == 0 ? feature::languageText("CLEAGUE_CONSIGNMENT_REMAINING_NO_DAYS", "")
                     : feature::languageText("CLEAGUE_CONSIGNMENT_REMAINING_DAYS", "", days);
}
