#include "jobs/agency/CRecruitDetailLayer.h"

#include <algorithm>

#include "Work.pb.h"
#include "core/feature/Lists.h"
#include "core/feature/PlayerRules.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "jobs/agency/CWorkModuleFacade.h"

using feature::isPrivateEnterprise, feature::languageText;

bool CRecruitDetailLayer::init() {
    // The server never mixes the two kinds.
    const bool ofTheCity = !offers_.empty() && !isPrivateEnterprise(offers_.front().id);
    if (!Screen::init() || !load(ofTheCity ? "UrbanEnterpriseListUI.json" : "privateEnterpriseListUI.json"))
        return false;
    onTap("btn_back", [this] { notify(WorkNote::ShowAgency); });
    bindHome(ModuleId::Work);
    if (ofTheCity)
        showOffers(offers_);
    else
        showType(1);
    return true;
}

void CRecruitDetailLayer::showType(int type) {
    feature::showTypeTabs(*this, type, [this](int chosen) { showType(chosen); });
    std::vector<JobInfo> offers;
    std::ranges::copy_if(offers_, std::back_inserter(offers),
                         [type](const JobInfo& offer) { return offer.skillType == type; });
    showOffers(offers);
}

void CRecruitDetailLayer::showOffers(const std::vector<JobInfo>& offers) {
    feature::fillList(
        *this, "list_job", "EnterPriseListItemUI.json", offers,
        [this](engine::Widget& row, const JobInfo& offer) {
            feature::setText(&row, "label_name", offer.name);
            feature::setText(&row, "label_salary", offer.salary);
            feature::setText(&row, "label_post", offer.post);
            if (isPrivateEnterprise(offer.id)) feature::setText(&row, "label_sum", offer.lastQuarters);
            feature::onTap(row.find<engine::Button>("nameback"), [this, offer] { showEnterprise(offer); });
            feature::onTap(row.find<engine::ImageView>("backGround"), [this, offer] { askToJoin(offer); });
        });
}

// What there is to know of a private company comes from the server.
void CRecruitDetailLayer::showEnterprise(const JobInfo& offer) {
    selected_ = offer;
    if (isPrivateEnterprise(offer.id))
        notify(WorkNote::GetEnterprise, &offer.id);
    else
        openCard("CityEnterpriseUI.json")
            .text("label_desc", languageText("CITY_ENTERPRISE_DESC_" + offer.id));
}

void CRecruitDetailLayer::showEnterpriseInfo(const proto::GetEnterpriseInfoResponseData& enterprise) {
    openCard("EnterpriseInfoUI.json")
        .text("label_title", enterprise.enterprisename())
        .fill("label_desc", languageText("ATTRIBUTE_" + std::to_string(enterprise.skilltype())))
        .text("label_level_value", enterprise.enterpriselevel())
        .text("label_area_value", languageText("AREA_" + enterprise.area()))
        .text("label_employee_value", enterprise.persons())
        .text("label_daily_value", enterprise.dayallpersons())
        .text("label_up_value",
              languageText(enterprise.isup() != 0 ? "WORK_ENTERPRISE_ISUP" : "WORK_ENTERPRISE_ISNOTUP"));
}

void CRecruitDetailLayer::askToJoin(const JobInfo& offer) {
    selected_ = offer;
    openCard("JoinConfirmUI.json")
        .text("label_tip", languageText("WORK_JOIN_CONFIRM", offer.name, offer.post));
}

feature::Dialog CRecruitDetailLayer::openCard(const std::string& layout) {
    return openPopup(layout).onTap("btn_join", [this] { join(); });
}

void CRecruitDetailLayer::join() {
    closePopup();
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    const std::string obstacle = joinObstacle(*player, selected_.id);
    if (obstacle.empty())
        notify(WorkNote::Join, &selected_.id);
    else
        feature::showPrompt(obstacle);
}

void CRecruitDetailLayer::showJoinResult() {
    const auto result =
        openPopup("UpUI.json").text("label_up_text", languageText("WORK_GET_JOB_CONTENT", selected_.name));
    if (isPrivateEnterprise(selected_.id))
        result.text("label_sub", languageText("YOUR_BOSS", selected_.bossName)).show("label_sub", true);
}
