#include "combat/raid/CProvocativeCompanyListLayer.h"

#include "combat/raid/CProvocativeModuleFacade.h"
#include "core/constants/NetCode.h"
#include "core/feature/Lists.h"
#include "core/modules/PipeManager.h"
#include "engine/services/NotificationCenter.h"

using feature::setText;

bool CProvocativeCompanyListLayer::init() {
    if (!Screen::init() || !load("ProvocativeSelectCompany.json")) return false;
    onTap("btn_back", [this] { notify(RaidNote::ShowAreas); });
    bindHome(ModuleId::Provocative);
    showTargets(1);
    return true;
}

void CProvocativeCompanyListLayer::showTargets(int skillType) {
    feature::showTypeTabs(*this, skillType, [this](int type) { showTargets(type); });
    feature::fillList(*this, "list_job", "ProvocativeSelectCompanyItem.json",
                      offeredTargets(targets_, skillType),
                      [this](engine::Widget& row, const RaidTarget& target) {
                          setText(&row, "companyName", target.name);
                          setText(&row, "day_times", target.day);
                          setText(&row, "yestoday_people", target.yesterday);
                          feature::onTap(row.find<engine::Button>("configmButton"),
                                         [this, id = target.id](engine::Widget&) { raid(id); });
                      });
}

void CProvocativeCompanyListLayer::raid(const std::string& id) {
    if (!mayRaid()) return;
    engine::NotificationCenter::instance().post(NetCode::G_CLOSE_TIP);  // until the replay is over
    notify(RaidNote::Raid, &id);
}

void CProvocativeCompanyListLayer::receiveBattleInfo() {
    feature::reportTask(TaskEvent::RaidedACompany);
}

void CProvocativeCompanyListLayer::receiveBattleData(const RaidResult& result) {
    constexpr int RaidTexts = 14;
    if (result.caughtByPolice)
        engine::NotificationCenter::instance().add(weak_from_this(), NetCode::G_BATTLE_ANIMATION_END,
                                                   [this](engine::AnyRef) { showPoliceResult(); });
    FightResultData fight = result.fight;
    fight.fightDocKey = RaidTexts;
    PipeManager::getInstance().sendMessage(PipeCode::P_PLAY_BATTLE, &fight);
}

void CProvocativeCompanyListLayer::showPoliceResult() {
    engine::NotificationCenter::instance().remove(this, NetCode::G_BATTLE_ANIMATION_END);
    openPopup("ProvocativeMetPoliceUI.json", [this] { notify(RaidNote::ShowAttackers); });
}
