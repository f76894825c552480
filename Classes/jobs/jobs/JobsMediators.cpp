#include "jobs/jobs/JobsMediators.h"

#include "Company.pb.h"
#include "Work.pb.h"
#include "core/feature/PlayerRules.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeManager.h"
#include "jobs/jobs/CCityWorkLayer.h"
#include "jobs/jobs/CJobsModuleFacade.h"
#include "jobs/jobs/CMembersListLayer.h"
#include "jobs/jobs/CPrivateEnterWorkLayer.h"
#include "jobs/jobs/CWorkCloseDownOrFireLayer.h"
#include "jobs/jobs/CWorkCompanyDoorLayer.h"
#include "jobs/jobs/CWorkSelectStatusLayer.h"

using feature::ViewSlot;

std::vector<int> CCityWorkMediator::listNotificationInterests() const {
    return {JobsNote::EnterCityWork, JobsNote::WorkDone, JobsNote::WorkedDays};
}

void CCityWorkMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() == JobsNote::EnterCityWork) {
        show<CCityWorkLayer>(ViewSlot::MainWithoutNavigator);
        return;
    }
    const auto choice = screen<CWorkSelectStatusLayer>();
    if (!choice) return;
    if (const auto* days = notification.body<const proto::GetWorkConInfoResponseData>())
        choice->onGetWorkedDay(*days);
    if (const auto* result = notification.body<const proto::WorkingResponseData>()) {
        choice->workComplated(*result);
        feature::reportTask(TaskEvent::WorkedInTheCity);
    }
}

void CCityWorkMediator::beginWork(engine::Node& workplace, int skillType) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    if (feature::hasWorkedToday(*player)) {
        feature::showPrompt("ERROR_1041");
        return;
    }
    const auto choice = engine::create<CWorkSelectStatusLayer>(self(), skillType);
    if (!choice) return;
    link(choice);
    sendNotification(JobsNote::GetWorkedDays);
    workplace.addChild(choice);
}

std::vector<int> CPrivateEnterWorkMediator::listNotificationInterests() const {
    return {JobsNote::CompanyStored};
}

void CPrivateEnterWorkMediator::handleNotification(const CoreMVC::Notification&) {
    show<CPrivateEnterWorkLayer>(ViewSlot::MainWithoutNavigator);
}

std::vector<int> CMembersListMediator::listNotificationInterests() const {
    return {JobsNote::Colleagues, JobsNote::ColleagueCard, PipeCode::P_ADD_FRIEND_RES};
}

void CMembersListMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (const auto* colleagues = notification.body<const proto::GetColleagueListResponseData>()) {
        show<CMembersListLayer>(ViewSlot::MainWithoutNavigator, *colleagues);
        return;
    }
    const auto list = screen<CMembersListLayer>();
    if (!list) return;
    if (const auto* card = notification.body<const proto::GetPlayerInfoResponseData>())
        list->oopAddFriendView(*card);
    if (notification.getName() == PipeCode::P_ADD_FRIEND_RES) list->addFriendInfoRes(notification);
}

std::vector<int> CWorkCompanyDoorMediator::listNotificationInterests() const {
    return {JobsNote::ShowCityCompany, JobsNote::ShowPrivateCompany, PipeCode::P_RESIGN_RES,
            JobsNote::JobJudged};
}

void CWorkCompanyDoorMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case JobsNote::ShowCityCompany:
            show<CWorkCompanyDoorLayer>(ViewSlot::Main);
            break;
        case JobsNote::ShowPrivateCompany:
            show<CWorkPrivateCompanyDoorLayer>(ViewSlot::Main);
            break;
        case PipeCode::P_RESIGN_RES:
            if (const auto door = screen<CompanyDoor>(); door && feature::succeeded(notification))
                door->resignationSuccess();
            break;
        case JobsNote::JobJudged:
            if (const auto* judgement = notification.body<const proto::JudgeWorkingResponseData>())
                judged(*judgement);
            break;
    }
}

void CWorkCompanyDoorMediator::judged(const proto::JudgeWorkingResponseData& judgement) {
    const bool closedDown = judgement.type() == "1", dismissed = judgement.type() == "2";
    if (closedDown || dismissed)
        show<CWorkCloseDownOrFireLayer>(ViewSlot::MainWithoutNavigator, judgement.enterprisename(),
                                        dismissed);
}

void CWorkCompanyDoorMediator::onRemove() {
    DataSource::getInstance().removeAllCorporate();
}
