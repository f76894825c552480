#include "jobs/jobs/CWorkCompanyDoorLayer.h"

#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "engine/ui/Layout.h"
#include "jobs/jobs/CJobsModuleFacade.h"

namespace {

// The server's mark for a job that has ended without the player's doing.
bool jobHasEnded() {
    const auto player = DataSource::getInstance().getPlayer();
    return player && player->work == "-1";
}

}  // namespace

bool CompanyDoor::init(const std::string& layout) {
    if (!DoorLayer::init(ModuleId::Jobs, layout)) return false;
    engine::playLayoutAnimation(layout, "Animation0");
    onTap("enterCompanyButton", [this] { enterCompany(); });
    onTap("resignationButton", [this] { resign(); });
    return true;
}

feature::Dialog CompanyDoor::askToResign() {
    return openPopup("WorkPromptUI1.json").onTap("RechargeButton", [this] {
        notify(JobsNote::Resign);
        closePopup();
    });
}

void CompanyDoor::resignationSuccess() {
    openPopup("WorkPromptUI2.json", [this] { onClickLeftButton(); });
}

void CWorkCompanyDoorLayer::enterCompany() {
    if (jobHasEnded()) {
        feature::showPrompt("WORK_DOOR_TIP_INFO");
        return;
    }
    notify(JobsNote::EnterCityWork);
    feature::showIntro("CityWorkJobsAniminationLayer", 5);
}

void CWorkCompanyDoorLayer::resign() {
    askToResign().show("content2", false);  // it tells of shares, which only private companies have
}

void CWorkPrivateCompanyDoorLayer::enterCompany() {
    notify(JobsNote::GetCompany);
    feature::showIntro("PrivateWorkJobsAniminationLayer", 6);
}

void CWorkPrivateCompanyDoorLayer::resign() {
    if (jobHasEnded())
        openPopup("WorkPromptUI17.json");
    else
        askToResign();
}
