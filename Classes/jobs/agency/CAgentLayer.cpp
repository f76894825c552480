#include "jobs/agency/CAgentLayer.h"

#include "core/modules/ModuleId.h"
#include "core/ui/LevelOpenUtil.h"
#include "core/ui/MoveUFOAction.h"
#include "engine/ui/Layout.h"
#include "jobs/agency/CWorkModuleFacade.h"

bool CAgentLayer::init() {
    if (!DoorLayer::init(ModuleId::Work, "EmploymentUI.json")) return false;
    onQuietTap("btn_city", [this] { onClickCityButton(); });
    onQuietTap("btn_private", [this] { onClickPrivateButton(); });
    LevelOpenUtil::setLevelTipVisible(find<engine::Button>("btn_private"), ELevelOpen::PrivateEnterprises);
    engine::playLayoutAnimation("EmploymentUI.json", "Animation0");
    addShips(*this, Ships::Both, "tree_3");
    return true;
}

void CAgentLayer::onClickCityButton() {
    notify(WorkNote::GetCityOffers);
    feature::showIntro("CityEmployWorkAnimation", 3);
}

void CAgentLayer::onClickPrivateButton() {
    if (LevelOpenUtil::isShowLevelTip(ELevelOpen::PrivateEnterprises)) return;
    notify(WorkNote::GetPrivateOffers);
    feature::showIntro("PrivateEmployWorkAnimation", 4);
}
