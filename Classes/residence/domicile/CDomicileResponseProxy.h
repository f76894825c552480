#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class GetFurnitureAndBagInfoResponseData;
class GetFurnitureListResponseData;
}  // namespace proto

// The mall asks the same questions, and its answers must not open the player's home. So each answer is taken
// only after this module has asked.
class CDomicileResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CDomicileResponseProxy";
    CDomicileResponseProxy() : ResponseProxy(NAME) {}

    void awaitFurniture();
    void awaitCounts();

  private:
    void onGetHouseListRes(const proto::GetFurnitureListResponseData& furniture);
    void onGetFurnitureAndBagInfoRes(const proto::GetFurnitureAndBagInfoResponseData& counts);
};
