/*
 * Declares the two ends of the raid module's talk with the server, one proxy for sending and one
 * for receiving.
 */
#pragma once

#include <string>

#include "core/feature/ResponseProxy.h"

namespace proto {
// Declared only, so that users of this header do not need the generated protobuf headers.
class GetBrigandageEnterpriseListByAreaResponseData;
class RaidResultSMData;
}  // namespace proto

class CProvocativeRequestProxy : public CoreMVC::Proxy {
  public:
    inline static const std::string NAME = "CProvocativeRequestProxy";
    CProvocativeRequestProxy() : Proxy(NAME) {}

    // The parameter is the body of RaidNote::GetCompanies, so both must change together.
    void doGetPrivateEnterpriseListReq(const int& area);
    void doRaidRequest(const std::string& enterpriseId);
};

class CProvocativeResponseProxy : public feature::ResponseProxy {
  public:
    inline static const std::string NAME = "CProvocativeResponseProxy";
    CProvocativeResponseProxy();

  private:
    void onGetPrivateEnterpriseListRes(const proto::GetBrigandageEnterpriseListByAreaResponseData& reply);
    void onBrigandageResultSMRes(const proto::RaidResultSMData& push);
};
