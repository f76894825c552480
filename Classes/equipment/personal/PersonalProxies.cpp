#include "equipment/personal/PersonalProxies.h"

#include "Armor.pb.h"
#include "core/feature/Requests.h"
#include "equipment/personal/CPersonalModuleFacade.h"

using feature::sendRequest;

void CPersonalRequestProxy::doArmorUpGradeReq(const int& type) {
    sendRequest<proto::ArmorUpGradeRequestData>([&](auto& request) { request.set_type(type); });
}

void CPersonalRequestProxy::doEquipChangeReq(const WeaponChange& change) {
    sendRequest<proto::EquipChangeRequestData>([&](auto& request) {
        request.set_module(change.module);
        request.set_equipid(change.weapon);
    });
}

void CPersonalRequestProxy::doEquipIntensifyReq(const std::string& weapon) {
    sendRequest<proto::EquipIntensifyRequestData>([&](auto& request) { request.set_equipid(weapon); });
}

void CPersonalRequestProxy::doMiracleStoneReq(const std::string& weapon) {
    sendRequest<proto::MiracleStoneRequestData>([&](auto& request) { request.set_equipid(weapon); });
}

void CPersonalRequestProxy::doCrystalSetReq(const CrystalPlace& place) {
    sendRequest<proto::CrystalSetRequestData>([&](auto& request) {
        request.set_equipid(place.weapon);
        request.set_crystalid(place.crystal);
    });
}

void CPersonalRequestProxy::doCrystalMoveReq(const CrystalPlace& place) {
    constexpr int Melt = 1;
    sendRequest<proto::CrystalMoveRequestData>([&](auto& request) {
        request.set_equipid(place.weapon);
        request.set_crystalid(place.crystal);
        request.set_movetype(Melt);
    });
}

void CPersonalRequestProxy::doEquipMoveReq(const WeaponOrder& order) {
    sendRequest<proto::EquipInterchangeRequestData>([&](auto& request) {
        request.set_electric(order.electric);
        request.set_magnetic(order.magnetic);
        request.set_strength(order.strength);
    });
}

CPersonalResponseProxy::CPersonalResponseProxy() : ResponseProxy(NAME) {
    relay<proto::MiracleStoneResponseData>(PersonalNote::StoneIsIn);
}
