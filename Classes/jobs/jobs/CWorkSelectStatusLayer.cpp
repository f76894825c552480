#include "jobs/jobs/CWorkSelectStatusLayer.h"

#include <algorithm>

#include "Work.pb.h"
#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/PlayerRules.h"
#include "core/feature/Texts.h"
#include "core/feature/Views.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "jobs/jobs/CJobsModuleFacade.h"
#include "jobs/jobs/WorkResultLayer.h"

bool CWorkSelectStatusLayer::init() {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !Screen::init() || !load("WorkStatusListUI.json")) return false;
    onTap("btn_back", [this] { removeFromParent(); });
    bindHome(ModuleId::Jobs);
    onTap("btn_ok", [this] { choose(list_.selected(), false); });

    statuses_ = workStatuses(ConfigManager::getInstance().getConfig(Res::DATA_WORK_STATUS_JSON));
    std::vector<feature::StatusList::Row> rows;
    for (const WorkStatus& status : statuses_)
        rows.push_back({.id = status.id,
                        .name = status.name,
                        .points = status.points,
                        .gain = status.gain,
                        .level = status.level});
    list_.fill(*this, "WorkStatusItemUI.json", rows, player->level, [this](int id) { buy(id); });
    return true;
}

void CWorkSelectStatusLayer::onGetWorkedDay(const proto::GetWorkConInfoResponseData& days) {
    run_ = {StringUtil::getIntValue(days.type()), days.day()};
}

void CWorkSelectStatusLayer::buy(int id) {
    const auto status = std::ranges::find(statuses_, id, &WorkStatus::id);
    const auto player = DataSource::getInstance().getPlayer();
    if (status == statuses_.end() || !player || !feature::canAfford(status->diamonds, player->diamond)) {
        list_.clearSelection();
        feature::showPrompt("WORK_STUDY_SKILL_TIP_INFO");
        return;
    }
    choose(id, true);
}

void CWorkSelectStatusLayer::choose(int id, bool buy) {
    const auto status = std::ranges::find(statuses_, id, &WorkStatus::id);
    const auto player = DataSource::getInstance().getPlayer();
    if (status == statuses_.end() || !player) return;
    chosen_ = *status;
    switch (beforeWork(*player, chosen_, buy)) {
        case BeforeWork::WorkedToday:
            openDialog("WorkPromptUI4.json");
            break;
        case BeforeWork::TooFewPoints:
            showTooFewPoints();
            break;
        case BeforeWork::TooWeak:
            showTooWeak(buy);
            break;
        case BeforeWork::ConfirmPrice:
            showPrice();
            break;
        case BeforeWork::Nothing:
            work();
            break;
        case BeforeWork::ConfirmDays:
            showDays();
            break;
    }
}

void CWorkSelectStatusLayer::showTooFewPoints() {
    openDialog("WorkPromptUI6.json")
        .text("contentValue", chosen_.points)
        .onTap("changeButton", [this] { closeDialog(); })
        .onTap("ConsumptionButton", [this] { goToDistrict(feature::Refill::Logic); });
}

void CWorkSelectStatusLayer::showTooWeak(bool buy) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    const WeakestAttribute weakest = weakestAttribute(*player);
    constexpr int PercentForEachPoint = 2;
    openDialog("WorkPromoptUI30.json")
        .fill("content", feature::languageText(weakest.nameKey), weakest.value,
              (FitForPrivateWork - weakest.value) * PercentForEachPoint)
        .onTap("confirmButton", [this, buy] { buy ? showPrice() : confirmWork(); })
        .onTap("goCBDbtn", [this, type = weakest.type] { goToDistrict(static_cast<feature::Refill>(type)); });
}

void CWorkSelectStatusLayer::showPrice() {
    openDialog("WorkPromptUI8.json")
        .fill("title_name", chosen_.name)
        .fill("content", chosen_.diamonds, chosen_.name)
        .fill("content2", chosen_.name, daysForPresent(chosen_.id))
        .onTap("confirmButton", [this] { confirmWork(); });
}

void CWorkSelectStatusLayer::showDays() {
    openDialog("WorkPromptUI9.json")
        .text("title_name", chosen_.name)
        .text("contentName", chosen_.name)
        .text("workedDaysValue", run_.status == chosen_.id ? run_.days : 0)
        .fill("contentDays", daysForPresent(chosen_.id))
        .onTap("confirmButton", [this] { confirmWork(); });
}

void CWorkSelectStatusLayer::work() {
    const std::string status = std::to_string(chosen_.id);
    notify(JobsNote::Work, &status);
}

void CWorkSelectStatusLayer::confirmWork() {
    work();
    closeDialog();
}

void CWorkSelectStatusLayer::goToDistrict(feature::Refill attribute) {
    feature::leaveForBusinessDistrict(shared_from_this(), ModuleId::Jobs, attribute);
}

feature::Dialog CWorkSelectStatusLayer::openDialog(const std::string& layout) {
    return openPopup(layout, [this] { list_.clearSelection(); });
}

void CWorkSelectStatusLayer::closeDialog() {
    closePopup();
    list_.clearSelection();
}

void CWorkSelectStatusLayer::workComplated(const proto::WorkingResponseData& result) {
    if (const auto pages = engine::create<WorkResultLayer>(result, chosen_, run_, skillType_))
        addChild(pages);
}
