#pragma once

#include "core/feature/ResponseProxy.h"

namespace proto {
class DonateResponseData;
class GetHeroResponseData;
}  // namespace proto

class CFameRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CFameRequestProxy";
    CFameRequestProxy() : Proxy(NAME) {}

    void doDonateReq(const int& diamonds);
    void doGetDonateRankReq(const int& mark);
    void doGetHeroReq();
    void doReadCelebrityCMReq();
    void doLookHeroReq();
    void doGetDonateLastWeekRankReq();
};

class CFameResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CFameResponseProxy";
    CFameResponseProxy();

  private:
    void onGetHeroRes(const proto::GetHeroResponseData& reply);
    void onDonateRes(const proto::DonateResponseData& reply);
};
