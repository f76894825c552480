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
#include "core/modules/PipeManager.h"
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
        rows.push_back({status.id, status.name, status.points, status.gain, status.level});
    list_.fill(*this, "WorkStatusItemUI.json", rows, player->level, [this](int id) { buy(id); });
    return true;
}

void CWorkSelectStatusLayer::onGetWorkedDay(const proto::GetWorkConInfoResponseData& days) {
    run_ = {StringUtil::getIntValue(days.type()), days.day()};
}

void CWorkSelectStatusLayer::buy(int id) {
    list_.select(id);
    const auto status = std::ranges::find(statuses_, id, &WorkStatus::id);
    const auto player = DataSource::getInstance().getPlayer();
    if (status != statuses_.end() && player && feature::canAfford(status->diamonds, player->diamond))
        choose(id, true);
    else
        feature::showPrompt("WORK_STUDY_SKILL_TIP_INFO");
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
            showTooWeak();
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
    constexpr int Logic = 2;
    const auto dialog = openDialog("WorkPromptUI6.json");
    if (!dialog) return;
    feature::setText(dialog.get(), "contentValue", chosen_.points);
    bind(*dialog, "changeButton", [this] { closeDialog(); });
    bind(*dialog, "ConsumptionButton", [this] { goToDistrict(Logic); });
}

void CWorkSelectStatusLayer::showTooWeak() {
    const auto dialog = openDialog("WorkPromoptUI30.json");
    const auto player = DataSource::getInstance().getPlayer();
    if (!dialog || !player) return;
    const WeakestAttribute weakest = weakestAttribute(*player);
    constexpr int PercentForEachPoint = 2;
    feature::fillText(dialog.get(), "content", feature::languageText(weakest.nameKey), weakest.value,
                      (FitForPrivateWork - weakest.value) * PercentForEachPoint);
    bind(*dialog, "confirmButton", [this] { confirmWork(); });
    bind(*dialog, "goCBDbtn", [this, type = weakest.type] { goToDistrict(type); });
}

void CWorkSelectStatusLayer::showPrice() {
    const auto dialog = openDialog("WorkPromptUI8.json");
    if (!dialog) return;
    feature::fillText(dialog.get(), "title_name", chosen_.name);
    feature::fillText(dialog.get(), "content", chosen_.diamonds, chosen_.name);
    feature::fillText(dialog.get(), "content2", chosen_.name, daysForPresent(chosen_.id));
    bind(*dialog, "confirmButton", [this] { confirmWork(); });
}

void CWorkSelectStatusLayer::showDays() {
    const auto dialog = openDialog("WorkPromptUI9.json");
    if (!dialog) return;
    feature::setText(dialog.get(), "title_name", chosen_.name);
    feature::setText(dialog.get(), "contentName", chosen_.name);
    feature::setText(dialog.get(), "workedDaysValue", run_.status == chosen_.id ? run_.days : 0);
    feature::fillText(dialog.get(), "contentDays", daysForPresent(chosen_.id));
    bind(*dialog, "confirmButton", [this] { confirmWork(); });
}

void CWorkSelectStatusLayer::work() {
    const std::string status = std::to_string(chosen_.id);
    notify(JobsNote::Work, &status);
}

void CWorkSelectStatusLayer::confirmWork() {
    work();
    closeDialog();
}

// The business district, where the player can refill the attribute.
void CWorkSelectStatusLayer::goToDistrict(int attribute) {
    PipeManager::getInstance().startUpModule(ModuleId::CBD, attribute);
    PipeManager::getInstance().removeModule(ModuleId::Jobs);
}

std::shared_ptr<engine::Widget> CWorkSelectStatusLayer::openDialog(const std::string& layout) {
    return openPopup(layout, [this] { list_.clearSelection(); });
}

void CWorkSelectStatusLayer::closeDialog() {
    closePopup();
    list_.clearSelection();
}

void CWorkSelectStatusLayer::bind(const engine::Node& dialog, const char* button,
                                  std::function<void()> action) {
    feature::onTap(dialog.find<engine::Button>(button),
                   [action = std::move(action)](engine::Widget&) { action(); });
}

void CWorkSelectStatusLayer::workComplated(const proto::WorkingResponseData& result) {
    if (const auto pages = engine::create<WorkResultLayer>(result, chosen_, run_, skillType_))
        addChild(pages);
}
