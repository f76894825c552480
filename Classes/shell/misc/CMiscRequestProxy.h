#pragma once

#include <string>

#include "core/feature/Questions.h"
#include "core/model/BattleEnergy.h"
#include "core/mvc/Proxy.h"

// The requests that many screens share.
class CMiscRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CMiscRequestProxy";
    CMiscRequestProxy() : Proxy(NAME) {}

    void doItemListReq(const ItemListQuery& query);
    void doWeaponReq(const std::string& equipId);
    void doGetEnemyInfo(const std::string& name);
    void doFightReconReq(const int& type);
    void doConsumerMoneyReq(const int& amount);
    void doSetBattleReq(const BattleEnergy& energy);
    void doTaskComplete();

    // Notices; the server answers none of them.
    void doGuildCompleteReq();
    void doLogoutCMReq();
};
