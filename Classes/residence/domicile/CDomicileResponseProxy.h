#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class GetFurnitureAndBagInfoResponseData;
class GetFurnitureListResponseData;
}  // namespace proto

class CDomicileResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CDomicileResponseProxy";
    CDomicileResponseProxy();

  private:
    void onGetHouseListRes(const proto::GetFurnitureListResponseData& furniture);
    void onGetFurnitureAndBagInfoRes(const proto::GetFurnitureAndBagInfoResponseData& counts);
};
