#include "social/social/CSocialJinLuanCardListLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Views.h"
#include "core/model/CNpc.h"
#include "social/social/CSocialModuleFacade.h"
#include "social/social/SocialRules.h"

bool CSocialJinLuanCardListLayer::init() {
    const QVJson table = ConfigManager::getInstance().getConfig(Res::DATA_ITEM_JSON);
    std::erase_if(items_, [&](const CItem& card) { return !table.getSubDictionary(card.itemId); });
    if (!SocialItemLayer::init("SocialJinLuanListUI.json",
                               {"list_card", "card_item_panel", "card_name_label", "card_dec_label"}))
        return false;
    onTap("back_btn", [this] { notify(SocialNote::GetNpcs); });
    return true;
}

void CSocialJinLuanCardListLayer::give(const CItem& card) {
    const CardUse use{card.id, npc().id};
    notify(SocialNote::UseMarriageCard, &use);
}

void CSocialJinLuanCardListLayer::useCardRes() {
    feature::showPrompt("TIP_USE_JINLUAN_SUCCED", npc().name, social::itemName(chosen().itemId));
    notify(SocialNote::GetNpcs);  // it brings the NPC's marriage
}
