#include "social/social/SocialItemLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Lists.h"
#include "core/model/CNpc.h"
#include "core/model/DataSource.h"
#include "core/ui/ResourceUtil.h"
#include "social/social/SocialWidgets.h"

SocialItemLayer::SocialItemLayer(std::weak_ptr<feature::ScreenMediator> mediator, const std::string& npcId,
                                 std::vector<CItem> items)
    : Screen(std::move(mediator)), items_(std::move(items)), npc_(DataSource::getInstance().getNpc(npcId)) {}

bool SocialItemLayer::init(const std::string& layout, const Widgets& widgets) {
    if (!Screen::init() || !npc_ || !load(layout)) return false;
    widgets_ = widgets;
    if (const auto list = find<engine::ListView>(widgets.list))
        list->setItemModel(list->find<engine::Widget>(widgets.row));
    showItems();
    onTap("return_home_btn", [] { social::leave(); });
    return true;
}

void SocialItemLayer::showItems() {
    const auto list = find<engine::ListView>(widgets_.list);
    if (!list) return;
    constexpr int FirstButtonTag = 1000;
    int index = 0;
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    feature::fillRows(*list, items_, [&](engine::Widget& row, const CItem& item) {
        const QVJson description = table.getSubDictionary(item.itemId);
        feature::setText(&row, widgets_.name, description.getItemStringValue("name"));
        feature::setText(&row, widgets_.description, description.getItemStringValue("description"));
        ResourceUtil::loadImg(row.find<engine::ImageView>("item_icon"),
                              description.getItemStringValue("ico"));
        if (const auto count = row.findOptional<engine::Label>("item_count_label"))
            count->setText(std::to_string(item.count));
        if (const auto background = row.find<engine::ImageView>("item_info_bg"); background && index % 2 == 1)
            background->loadFrame("gift_item_bg2.png");
        const auto button = row.find<engine::Button>("btn_confirm");
        if (!button) return;
        button->tag = FirstButtonTag + index++;
        feature::onTap(button, [this, item] {
            chosen_ = item;
            give(item);
        });
    });
}
