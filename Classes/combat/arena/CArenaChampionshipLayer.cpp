#include "combat/arena/CArenaChampionshipLayer.h"

#include "combat/arena/CArenaModuleFacade.h"
#include "core/modules/ModuleId.h"
#include "core/ui/ResourceUtil.h"

using feature::fillText;
using feature::setText;

bool CArenaChampionshipLayer::init() {
    if (!Screen::init() || !load("ArenaChampionshipUI.json")) return false;
    onTap("back_btn", [this] { notify(ArenaNote::ShowDoor); });
    onTap("btn_chamption", [this] { showReward(); });
    bindHome(ModuleId::Arena);
    createTopPlayerInfoPanel();
    createEveryAreaFirstPlayer();
    return true;
}

// Of the champion we show name, district and robot; of the others district and name.
void CArenaChampionshipLayer::createTopPlayerInfoPanel() {
    int number = 0;
    for (const RankInfo& player : lists_.allRankPlayers) {
        const auto panel = findOptional<engine::Widget>("userInfo" + std::to_string(++number));
        if (!panel) break;
        const std::string area = ResourceUtil::getCityAreaName(player.area);
        if (number == 1) {
            feature::setShown(panel->find<engine::Widget>("championDetail"), false);
            setText(panel.get(), "userName", player.name + "(" + area + ")");
            fillText(panel.get(), "userLeavel", player.armorLevel);
        } else {
            setText(panel.get(), "userName", area);
            setText(panel.get(), "userLeavel", player.name);
        }
        fillText(panel.get(), "warCanLable", player.attackPower);
        for (const char* label : {"userLeavel", "warCanLable"})
            feature::setShown(panel->find<engine::Label>(label), true);
        showPicture(*panel, "userImg", player.avatar);
        bindCard(panel, player);
    }
}

void CArenaChampionshipLayer::createEveryAreaFirstPlayer() {
    int number = 0;
    for (const RankInfo& player : lists_.areaRankPlayers) {
        const auto view = findOptional<engine::Widget>("userView" + std::to_string(++number));
        if (!view) break;
        showPicture(*view, "userImg", player.avatar);
        setText(view.get(), "userAere", ResourceUtil::getCityAreaName(player.area));
        setText(view.get(), "userName", player.name);
        bindCard(view, player);
    }
}

void CArenaChampionshipLayer::bindCard(const std::shared_ptr<engine::Widget>& place, const RankInfo& player) {
    feature::onTap(place, [this, player] { openCard("ArenalChampionshipVSUI.json", player); });
}

void CArenaChampionshipLayer::showReward() {
    if (const auto prompt = openPopup("ArenalFirstRewardPromptUI.json"))
        ResourceUtil::loadImg(prompt->find<engine::ImageView>("weapon_icon"), "6_weapons_wargod_3");
}
