#include "combat/arena/CArenaChampionshipVSInfoLayer.h"

#include "combat/arena/CArenaModuleFacade.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/ui/ResourceUtil.h"

bool CArenaChampionshipVSInfoLayer::init() {
    const bool isFinal = match_ == Match::Final;
    if (!Screen::init() || !load(isFinal ? "ArenaChampionshipVSUI.json" : "ArenaSemifinalsLayerUI.json"))
        return false;
    onTap("back_btn", [this] { notify(ArenaNote::ShowDoor); });
    bindHome(ModuleId::Arena);

    const char* title =
        isFinal ? "ARENA_FINALS_PLAYER_VS_INFO_COUNT_DOWN_TITLE" : "ARENA_PLAYER_VS_INFO_COUNT_DOWN_TITLE";
    const char* content = isFinal ? "ARENA_FINALS_PLAYER_VS_INFO_COUNT_DOWN_CONTENT"
                                  : "ARENA_PLAYER_VS_INFO_COUNT_DOWN_CONTENT";
    feature::setText(this, "beginTimesLable",
                     feature::languageText(title) +
                         feature::languageText(content, info_.time / 3600, info_.time % 3600 / 60));
    if (!isFinal) createPlayerInfo();
    return true;
}

void CArenaChampionshipVSInfoLayer::createPlayerInfo() {
    const auto me = DataSource::getInstance().getPlayer();
    int number = 0;
    for (const RankInfo& player : contenders(info_, match_)) {
        const auto head = findOptional<engine::Widget>("userInfo" + std::to_string(++number));
        if (!head) break;
        showPicture(*head, "userImg", player.avatar);
        feature::setText(head.get(), "userAreaLayer", ResourceUtil::getCityAreaName(player.area));
        feature::setText(head.get(), "userNameLable", player.name);
        feature::onTap(head, [this, name = player.name] {
            ask(Question::Enemy, name,
                [this](const RankInfo& card) { openCard("ArenalChampionshipVSUI.json", card); });
        });
        if (!me || me->name != player.name) continue;
        const auto set = head->find<engine::Button>("setButton");
        feature::setShown(set, true);
        feature::onTap(set, [] { PipeManager::getInstance().sendMessage(PipeCode::P_SHOW_SET_BATTLE, -1); });
    }
}
