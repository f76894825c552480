#include "enterprise/manage/CCompanyNewsAndStockLayer.h"

#include "Company.pb.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "enterprise/manage/CCompanyManagementCompanyMediator.h"
#include "enterprise/manage/CManageModuleFacade.h"
#include "enterprise/manage/CompanyNews.h"

void CCompanyNewsAndStockLayer::onEnter() {
    Screen::onEnter();
    if (askForListing_)
        notify(ManageNote::AskForListing);
    else
        askForNews();
}

void CCompanyNewsAndStockLayer::askForNews() {
    if (const auto linked = mediator<CCompanyManagementCompanyMediator>()) linked->askForNews();
}

void CCompanyNewsAndStockLayer::showPanelInvite(bool mayGoPublic) {
    if (!mayGoPublic) return askForNews();
    load("CompanyStockUI.json");
    onTap("btn_close", [this] {
        removeAllChildren();
        askForNews();
    });
    onTap("btn_confrimStock", [this] {
        removeAllChildren();
        notify(ManageNote::ListCompany);
    });
}

void CCompanyNewsAndStockLayer::showPanelNews(const proto::GetTipMsgResponseData& news) {
    load(news.tip().empty() ? "CompanyNoNewsUI.json" : "CompanyNewsUI.json");
    onTap("btn_close", [this] { removeFromParent(); });
    const auto player = DataSource::getInstance().getPlayer();
    feature::fillText(this, "lab_welcome", player ? player->name : "");
    if (!news.tip().empty()) fillCompanyNews(*this, news);
}
