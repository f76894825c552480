#include "social/social/CSocialGiftLayer.h"

#include <algorithm>

#include "SocialIntercourse.pb.h"
#include "core/feature/Views.h"
#include "core/model/CNpc.h"
#include "core/ui/LevelOpenUtil.h"
#include "social/social/CSocialDeterminationService.h"
#include "social/social/CSocialModuleFacade.h"
#include "social/social/SocialRules.h"
#include "social/social/SocialWidgets.h"

bool CSocialGiftLayer::init() {
    if (!SocialItemLayer::init("SocialSendGiftUI.json",
                               {"list_gift", "gift_item_panel", "gift_name_label", "gift_dec_label"}))
        return false;
    onTap("btn_back",
          [this] { notify(SocialNote::OpenNpc, &npc().id, static_cast<int>(NpcView::Activities)); });
    return true;
}

void CSocialGiftLayer::give(const CItem& gift) {
    if (!CSocialDeterminationService::socialSameEventJudge(npc().id, "1", std::to_string(gift.itemId))) {
        feature::showPrompt("SOCIAL_DIALOG_SAME_THING_INFO", npc().name);
        return;
    }
    const NpcItem request{npc().id, gift.itemId};
    notify(SocialNote::GiveGift, &request);
}

void CSocialGiftLayer::showSendGiftView(const proto::SendGiftResponseData& reply) {
    if (const auto dialog = openPopup("SocialSendGiftDialogUI.json")) {
        social::showOutcome(*dialog,
                            {"gift_npcname_label", "gift_talk_label", "gift_love_title_label",
                             "gift_love_value_label", "gift_current_love_label"},
                            npc(), social::pleasedLine(reply.textid()), reply.heat());
        dialog.text("gift_name_label", social::itemName(chosen().itemId));
        social::showSocialCount(*dialog, "gift_surplus_count_label");
    }
    LevelOpenUtil::isSocialUpgrade(reply.heat(), npc(), *this);

    // Also when the player has more of it: the list is asked for anew the next time.
    const auto given = std::ranges::find(items_, chosen().id, &CItem::id);
    if (given != items_.end()) items_.erase(given);
    showItems();
}
