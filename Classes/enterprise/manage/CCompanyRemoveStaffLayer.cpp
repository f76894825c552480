#include "enterprise/manage/CCompanyRemoveStaffLayer.h"

#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/CChatPlayerInfoPanel.h"
#include "enterprise/manage/CManageModuleFacade.h"

using feature::languageText;

bool CCompanyRemoveStaffLayer::init() {
    if (!open("CompanyStaffRemoveUI.json", 1)) return false;
    if (const auto player = DataSource::getInstance().getPlayer()) {
        feature::setText(this, "lab_my_cash_money", languageText("COMMON_GOLD", player->gold));
        feature::setText(this, "lab_save_money", languageText("COMMON_GOLD", player->deposit));
    }
    return true;
}

void CCompanyRemoveStaffLayer::showStaffDetailInfo(const proto::GetPlayerInfoResponseData& card) {
    constexpr int Compensation = 1000;
    const auto panel = openPopup("CompanyDaliyRemoveInfoUI.json");
    if (!panel) return;
    fillPlayerCard(*panel, card);
    panel.text("lab_buchang", languageText("COMMON_GOLD", Compensation)).onTap("btn_removeStaff", [this] {
        notify(ManageNote::Dismiss, &selected().playerid());
    });
}

void CCompanyRemoveStaffLayer::dismissed() {
    notify(ManageNote::GetCompany);
    // Who is still here was refused the way back. The list would offer the dismissed again.
    onceAnswered([this] { notify(ManageNote::ShowDoor); });
}
