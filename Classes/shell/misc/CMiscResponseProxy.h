#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class AuctionAddPriceSMData;
class CityNewsSMData;
class ErrorResponseData;
class FightRecceResponseData;
class GetEnemyInfoResponseData;
class GetFightEquipInfoResponseData;
class GetItemListResponseData;
class PlayerLiveSMData;
class ServerResponseData;
class StartActivitySMData;
}  // namespace proto

// The body of PipeCode::P_AUCTION_INCREASES, for whichever module shows auctions.
struct AuctionBid {
    std::string bidder;
    int price = 0;
};

// Takes the replies and pushes that concern the whole game. Those that several screens ask for are posted
// again, as records of the client.
class CMiscResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CMiscResponseProxy";
    CMiscResponseProxy();

  private:
    void onServerRes(const proto::ServerResponseData& reply, bool awaited);
    void onErrorRes(const proto::ErrorResponseData& reply);
    void onSysMsg(const proto::StartActivitySMData& push);
    void onAuctionIncreases(const proto::AuctionAddPriceSMData& push);
    void onNetTime(const proto::PlayerLiveSMData& push);
    void onGetItemListResponse(const proto::GetItemListResponseData& reply);
    void onGetWeaponResponse(const proto::GetFightEquipInfoResponseData& reply);
    void onGetTrendsSM(const proto::CityNewsSMData& push);
    void onGetEnemyInfoRes(const proto::GetEnemyInfoResponseData& reply);
    void onFightRecceResponse(const proto::FightRecceResponseData& reply);
};
