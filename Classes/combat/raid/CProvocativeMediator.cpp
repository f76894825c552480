#include "combat/raid/CProvocativeMediator.h"

#include "combat/raid/CProvocativeCompanyListLayer.h"
#include "combat/raid/CProvocativeModuleFacade.h"
#include "combat/raid/RaidScreens.h"

using feature::ViewSlot;

std::vector<int> CProvocativeMediator::listNotificationInterests() const {
    return {RaidNote::ShowDoor,   RaidNote::ShowAttackers, RaidNote::ShowAreas, RaidNote::ShowCompanies,
            PipeCode::P_RAID_RES, RaidNote::RaidBegun,     RaidNote::RaidResult};
}

void CProvocativeMediator::handleNotification(const CoreMVC::Notification& notification) {
    const auto companies = screen<CProvocativeCompanyListLayer>();
    switch (notification.getName()) {
        case RaidNote::ShowDoor:
            show<CProvocativeDoorLayer>(ViewSlot::Main);
            break;
        case RaidNote::ShowAttackers:
            show<CProvocativeMechAttackersLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case RaidNote::ShowAreas:
            show<CProvocativeSelectAreaLayer>(ViewSlot::MainWithoutNavigator);
            break;
        case RaidNote::ShowCompanies:
            if (const auto* targets = notification.body<const std::vector<RaidTarget>>())
                show<CProvocativeCompanyListLayer>(ViewSlot::MainWithoutNavigator, *targets);
            break;
        case PipeCode::P_RAID_RES:
            feature::succeeded(notification);  // the wait goes on until the server pushes how the raid went
            break;
        case RaidNote::RaidBegun:
            if (companies) companies->receiveBattleInfo();
            break;
        case RaidNote::RaidResult:
            if (const auto* result = notification.body<const RaidResult>(); result && companies)
                companies->receiveBattleData(*result);
            break;
    }
}
