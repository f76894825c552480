/*
 * Ties the notes and server answers of the jobs module to screens: each constructor registers what
 * opens a layer and which method hears a message. The city work mediator also starts the day's
 * work: beginWork puts up the choice of status, and workDone later hands the result to that same
 * screen. The door mediator also tells the player when a job has ended and clears the stored
 * companies when it is removed.
 */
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

CCityWorkMediator::CCityWorkMediator() : ScreenMediator(NAME) {
    opens<CCityWorkLayer>(JobsNote::EnterCityWork);
    // Goes to the mediator's own method, as the task has to be reported besides telling the
    // screen.
    tells(JobsNote::WorkDone, &CCityWorkMediator::workDone);
    tells(JobsNote::WorkedDays, &CWorkSelectStatusLayer::onGetWorkedDay);
}

void CCityWorkMediator::workDone(const proto::WorkingResponseData& result) {
    const auto choice = screen<CWorkSelectStatusLayer>();
    // With no choice open the result is dropped, and the task isn't reported either.
    if (!choice) return;
    choice->workComplated(result);
    feature::reportTask(TaskEvent::WorkedInTheCity);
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
    // Linked before the request goes out, so that the mediator knows the screen when the answer
    // about the worked days is passed on.
    link(choice);
    sendNotification(JobsNote::GetWorkedDays);
    workplace.addChild(choice);
}

CPrivateEnterWorkMediator::CPrivateEnterWorkMediator() : ScreenMediator(NAME) {
    opens<CPrivateEnterWorkLayer>(JobsNote::CompanyStored);
}

CMembersListMediator::CMembersListMediator() : ScreenMediator(NAME) {
    opens<CMembersListLayer, proto::GetColleagueListResponseData>(JobsNote::Colleagues);
    tells(JobsNote::ColleagueCard, &CMembersListLayer::oopAddFriendView);
    tells(PipeCode::P_ADD_FRIEND_RES, &CMembersListLayer::addFriendInfoRes);
}

CWorkCompanyDoorMediator::CWorkCompanyDoorMediator() : ScreenMediator(NAME) {
    opens<CWorkCompanyDoorLayer>(JobsNote::ShowCityCompany, ViewSlot::Main);
    opens<CWorkPrivateCompanyDoorLayer>(JobsNote::ShowPrivateCompany, ViewSlot::Main);
    confirms(PipeCode::P_RESIGN_RES, &CompanyDoor::resignationSuccess);
    tells(JobsNote::JobJudged, &CWorkCompanyDoorMediator::judged);
}

void CWorkCompanyDoorMediator::judged(const proto::JudgeWorkingResponseData& judgement) {
    // The type comes as text: "1" and "2" open the page, and any other value shows nothing.
    const bool closedDown = judgement.type() == "1", dismissed = judgement.type() == "2";
    if (closedDown || dismissed)
        show<CWorkCloseDownOrFireLayer>(ViewSlot::MainWithoutNavigator, judgement.enterprisename(),
                                        dismissed);
}

void CWorkCompanyDoorMediator::onRemove() {
    DataSource::getInstance().removeAllCorporate();
}
