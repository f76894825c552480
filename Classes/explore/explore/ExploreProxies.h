#pragma once

#include "core/feature/ResponseProxy.h"
#include "explore/explore/ExploreEvents.h"

namespace proto {
class EquipSpellAndCrystalResponseData;
class ExploreCityResponseData;
class FightResultSMData;
}  // namespace proto

class CExploreRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CExploreRequestProxy";
    CExploreRequestProxy() : Proxy(NAME) {}

    void doExploreCityReq(const int& area);
    void doGetItemListReq();
    void doEquipSpellAndCrystalReq(const std::string& weaponId);
    void doItemPunchReq(const std::string& weaponId);
    void doExploreTaskReq(const std::string& enemy);
    void doAddExploreCountReq();
    void doExploreReword(const EventClaim& claim);
};

class CExploreResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CExploreResponseProxy";
    CExploreResponseProxy();

  private:
    void onExploreCityRes(const proto::ExploreCityResponseData& reply);
    void onEquipSpellAndCrystalRes(const proto::EquipSpellAndCrystalResponseData& reply);
    void onFightResult(const proto::FightResultSMData& result);
};
