/*
 * Connects the raid's notifications with its screens: some open a screen, the others call a method
 * of the company list.
 */
#include "combat/raid/CProvocativeMediator.h"

#include "combat/raid/CProvocativeCompanyListLayer.h"
#include "combat/raid/CProvocativeModuleFacade.h"
#include "combat/raid/RaidScreens.h"

CProvocativeMediator::CProvocativeMediator() : ScreenMediator(NAME) {
    opens<CProvocativeDoorLayer>(RaidNote::ShowDoor, feature::ViewSlot::Main);
    opens<CProvocativeMechAttackersLayer>(RaidNote::ShowAttackers);
    opens<CProvocativeSelectAreaLayer>(RaidNote::ShowAreas);
    // The targets travel as the notification's body and go to the screen's constructor, so the
    // sender must pass exactly this type.
    opens<CProvocativeCompanyListLayer, std::vector<RaidTarget>>(RaidNote::ShowCompanies);
    // The acceptance is heard by its pipe code, not by a notification of the module.
    confirms(PipeCode::P_RAID_RES, &CProvocativeCompanyListLayer::raidAccepted);
    tells(RaidNote::RaidBegun, &CProvocativeCompanyListLayer::receiveBattleInfo);
    tells(RaidNote::RaidResult, &CProvocativeCompanyListLayer::receiveBattleData);
}
