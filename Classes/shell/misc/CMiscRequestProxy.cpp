#include "shell/misc/CMiscRequestProxy.h"

#include "Armor.pb.h"
#include "Consume.pb.h"
#include "Item.pb.h"
#include "Login.pb.h"
#include "TigerTask.pb.h"
#include "core/feature/Requests.h"

using feature::sendRequest;

void CMiscRequestProxy::doItemListReq(const ItemListQuery& query) {
    sendRequest<proto::GetItemListRequestData>([&](auto& request) {
        request.set_slot(query.slot);
        request.set_itemtype(query.itemType);
        for (const int subtype : query.subtypes) request.add_subtype(subtype);
    });
}

void CMiscRequestProxy::doWeaponReq(const std::string& equipId) {
    sendRequest<proto::GetFightEquipInfoRequestData>([&](auto& request) { request.set_equipid(equipId); });
}

void CMiscRequestProxy::doGetEnemyInfo(const std::string& name) {
    sendRequest<proto::GetEnemyInfoRequestData>([&](auto& request) { request.set_name(name); });
}

void CMiscRequestProxy::doFightReconReq(const int& type) {
    sendRequest<proto::FightRecceRequestData>([&](auto& request) { request.set_type(type); });
}

void CMiscRequestProxy::doConsumerMoneyReq(const int& amount) {
    constexpr int Reconnaissance = 2;
    sendRequest<proto::ConsumeMoneyRequestData>([&](auto& request) {
        request.set_type(Reconnaissance);
        request.set_num(amount);
    });
}

void CMiscRequestProxy::doSetBattleReq(const BattleEnergy& energy) {
    sendRequest<proto::EquipMoveRequestData>([&](auto& request) {
        request.set_electric(energy.electric);
        request.set_magnetic(energy.magnetic);
        request.set_strength(energy.strength);
        request.set_electricvalue(energy.electricValue);
        request.set_magneticvalue(energy.magneticValue);
        request.set_strengthvalue(energy.strengthValue);
    });
}

void CMiscRequestProxy::doTaskComplete() {
    sendRequest<proto::TigerTaskUpdateCompleteRequestData>();
}

void CMiscRequestProxy::doGuildCompleteReq() {
    sendRequest<proto::GuideCompleteCMData>(
        [](auto& notice) { notice.set_guideid(DataSource::getInstance().getPlayer()->guideId); },
        feature::Channel::Udp);
}

void CMiscRequestProxy::doLogoutCMReq() {
    sendRequest<proto::LogoutCMData>(feature::Channel::Udp);
}
