#pragma once

#include <string>
#include <vector>

struct CItem;
struct CompanyLevel;

namespace engine {
class Widget;
}
namespace proto {
class GetEnterpriseBusinessInfoResponseData;
class GetEnterpriseInfoBossResponseData;
class SocialIntercourseResponseData;
}  // namespace proto

// What the panels of the management screen tell.
void fillBusiness(engine::Widget& panel, const proto::GetEnterpriseBusinessInfoResponseData& yesterday,
                  const CompanyLevel& level);
void fillCompanyState(engine::Widget& panel, const proto::GetEnterpriseInfoBossResponseData& company,
                      const CompanyLevel& level);
void fillEquipment(engine::Widget& panel, int companyType, const std::vector<CItem>& owned);
void fillActiveItems(engine::Widget& panel, const std::vector<CItem>& owned);
void fillMeeting(engine::Widget& panel, const proto::SocialIntercourseResponseData& meeting);

// Numbered like the types of companies.
std::string attributeName(int type);
