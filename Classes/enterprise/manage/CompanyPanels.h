#pragma once

#include <string>
#include <string_view>
#include <vector>

struct CItem;
struct CompanyLevel;

namespace engine {
class Node;
class Widget;
}  // namespace engine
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

// A count of days, only shown while there is something to wait for.
void fillDays(const engine::Node& screen, std::string_view label, int days);
