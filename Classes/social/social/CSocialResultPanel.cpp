#include "social/social/CSocialResultPanel.h"

#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/LevelOpenUtil.h"
#include "social/social/CSocialModuleFacade.h"
#include "social/social/SocialMediators.h"
#include "social/social/SocialRules.h"
#include "social/social/SocialWidgets.h"

bool CSocialResultPanel::init() {
    constexpr int Man = 1, LevelReached = 1;
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !Screen::init() || !load("SocialResultUI.json")) return false;
    const std::string& line = result_.textid();
    social::showOutcome(
        *this,
        {"npc_name_label", "info_label", "relation_title_label", "relation_value_label", "love_value_label"},
        *npc_, result_.heat() >= 0 ? social::pleasedLine(line) : social::otherLine(line), result_.heat());
    social::showSocialCount(*this);
    if (player->gender == Man)
        if (const auto icon = find<engine::ImageView>("npc_icon")) icon->loadFrame("npc_boy.png");
    onTap("btn_back", [this] { notify(SocialNote::OpenValley, &npc_->id); });
    onTap("return_home_btn", [] { social::leave(); });
    if (result_.upgrade() == LevelReached) LevelOpenUtil::setSocialUpgradeUI(*this, result_.marry() != 0);
    return true;
}
