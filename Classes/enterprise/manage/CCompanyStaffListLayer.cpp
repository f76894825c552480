#include "enterprise/manage/CCompanyStaffListLayer.h"

#include "core/feature/Lists.h"
#include "core/feature/PlayerRules.h"
#include "core/feature/Texts.h"
#include "core/ui/CChatPlayerInfoPanel.h"
#include "core/ui/FriendRequest.h"
#include "enterprise/manage/CManageModuleFacade.h"

namespace {

std::string getEmployeeNewsInfo(const proto::Property& record) {
    const std::pair<const char*, const char*> kinds[] = {
        {"1", "COMPANY_EMPLOYEE_NEWS_JOIN_COMPANY"},
        {"2", "COMPANY_EMPLOYEE_NEWS_LEVEL_OFFICE"},
        {"3", "COMPANY_EMPLOYEE_NEWS_EXPEL"},
    };
    for (const auto& [kind, text] : kinds)
        if (record.value() == kind) return feature::languageText(text, record.name());
    return "error news infomation";
}

}  // namespace

bool CCompanyStaffListLayer::init() {
    if (!open("CompanyStaffUI.json", feature::PrivateSalaryFactor)) return false;
    onTap("btn_staff_dynamic", [this] { notify(ManageNote::GetStaffRecords); });
    return true;
}

void CCompanyStaffListLayer::showStaffDetailInfo(const proto::GetPlayerInfoResponseData& card) {
    const auto panel = engine::create<CChatPlayerInfoPanel>(card);
    if (!panel) return;
    panel->offerFriendship([this] {
        if (feature::mayAskForFriendship()) notify(ManageNote::AskForFriendship, &selected().playerid());
    });
    panel->offerWeapons();
    addChild(panel);
}

void CCompanyStaffListLayer::showAddResurt(const CoreMVC::Notification& answer) {
    feature::showFriendAnswer(answer, selected().name());
}

void CCompanyStaffListLayer::showStaffDynamicPanel(const proto::GetStaffRecordResponseData& records) {
    records_ = openPage("CompanyStaffDynamicUI.json", [this] { records_->removeFromParent(); });
    if (!records_) return;
    feature::fillOwnList(*records_, "dynamiclistView", "default_item", records.records(),
                         [](engine::Widget& row, const proto::Property& record) {
                             feature::setText(&row, "staffName", getEmployeeNewsInfo(record));
                         });
}
