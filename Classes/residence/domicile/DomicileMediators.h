#pragma once

#include "core/constants/Res.h"
#include "core/feature/ScreenMediator.h"
#include "core/feature/SheetGuard.h"
#include "residence/domicile/Home.h"

namespace proto {
class GetFurnitureAndBagInfoResponseData;
}

// The room and the screens around it. Keeps what all screens of the module know of the home.
class CDomicileRoomMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CDomicileRoomMediator";
    CDomicileRoomMediator();

    const std::shared_ptr<Home> home = std::make_shared<Home>();

  private:
    void enterFromCommunity();
    void showHome(const proto::GetFurnitureAndBagInfoResponseData& counts);

    bool fromCommunity_ = false;  // then the warehouse takes the place of the room
    feature::SheetGuard sheets_{Res::UI_SHEET_DOMICILE_PLIST, Res::UI_SHEET_SYNTHESIS_PLIST};
};

// The furniture in the house.
class CDomicileHouseDecorationMediator : public feature::ScreenMediator {
  public:
    inline static const std::string NAME = "CDomicileHouseDecorationMediator";
    CDomicileHouseDecorationMediator();
};
