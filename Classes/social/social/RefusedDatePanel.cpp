#include "social/social/RefusedDatePanel.h"

#include "core/model/CNpc.h"
#include "social/social/CSocialModuleFacade.h"
#include "social/social/SocialRules.h"
#include "social/social/SocialWidgets.h"

bool RefusedDatePanel::init() {
    if (!Screen::init()) return false;
    social::endInvitation();
    return true;
}

void RefusedDatePanel::onEnter() {
    Screen::onEnter();
    onceAnswered([this] { showParting(); });
}

void RefusedDatePanel::showParting() {
    const auto dialog = openPopup("SocialRefuseDialogUI.json", [this] { notify(SocialNote::GetNpcs); });
    if (!dialog) return;
    social::showOutcome(
        *dialog,
        {"npcname_label", "talk_label", "love_title_label", "love_value_label", "current_love_label"}, *npc_,
        social::otherLine(social::Line::Refused, reply_.textid()), reply_.heat());
}
