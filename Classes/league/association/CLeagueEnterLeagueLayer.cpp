#include "league/association/CLeagueEnterLeagueLayer.h"

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/ui/LevelOpenUtil.h"
#include "league/CLeagueModuleFacade.h"
#include "league/association/Associations.h"

namespace {

bool hasSpecialEffect(const CPlayer& player) {
    constexpr int TalentForLeagues = 3;
    return player.talent == TalentForLeagues ||
           player.isVM.find(std::to_string(player.assn)) != std::string::npos;
}

}  // namespace

bool CLeagueEnterLeagueLayer::init() {
    if (!DoorLayer::init(ModuleId::League, "LeagueEnterDoor.json")) return false;
    onTap("backBtn", [this] { onClickLeftButton(); });
    onTap("consignment_market", [this] {
        if (!LevelOpenUtil::isShowLevelTip(ELevelOpen::ConsignmentMarket)) notify(LeagueNote::ShowMarket);
    });
    LevelOpenUtil::setLevelTipVisible(find<engine::Button>("consignment_market"),
                                      ELevelOpen::ConsignmentMarket, "iv_levelOpenbg");
    onTap("league_battle", [this] { notify(LeagueNote::GetFights); });
    bindHome(ModuleId::League);
    showEffects();
    return true;
}

void CLeagueEnterLeagueLayer::showEffects() {
    const Association own = readAssociation(ownAssociationId());
    feature::setText(this, "titleLable", own.name);
    feature::setText(this, "subTitle", own.description);

    const auto player = DataSource::getInstance().getPlayer();
    const bool special = player && hasSpecialEffect(*player);
    for (const char* label : {"playerStatusLable1", "playerStatusLable4"})
        feature::setShown(find<engine::Label>(label), special);
    for (const char* label : {"playerStatusLable2", "playerStatusLable3"})
        feature::setShown(find<engine::Label>(label), !special);
    feature::setText(this, "provalValueLable1", special ? own.cool : own.normal);
    feature::setText(this, "provalValueLable2", special ? own.normal : own.cool);
}

void CLeagueEnterLeagueLayer::onClickLeftButton() {
    notify(LeagueNote::GetLeagues);
}
