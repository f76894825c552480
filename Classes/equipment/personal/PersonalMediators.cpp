#include "equipment/personal/PersonalMediators.h"

#include "core/modules/PipeManager.h"
#include "equipment/personal/CPersonalAttrLayer.h"
#include "equipment/personal/CPersonalEquipQuickViewLayer.h"
#include "equipment/personal/CPersonalRobotLayer.h"

using feature::ViewSlot;

std::vector<int> CPersonalMediator::listNotificationInterests() const {
    return {PersonalNote::ShowPage, PersonalNote::ShowFund, PersonalNote::ShowCredit,
            PersonalNote::ShowStatus};
}

void CPersonalMediator::handleNotification(const CoreMVC::Notification& notification) {
    const int name = notification.getName(), page = notification.getType();
    if (name != PersonalNote::ShowPage)
        show<CPersonalAttrLayer>(ViewSlot::Second, static_cast<PersonalPage>(name - PersonalNote::ShowPage));
    else if (page >= static_cast<int>(PersonalPage::Fund) && page <= static_cast<int>(PersonalPage::Upgrade))
        sendNotification(PersonalNote::ShowPage + page, {}, page);
}

std::vector<int> CPersonalRobotMediator::listNotificationInterests() const {
    return {PersonalNote::ShowRobot, PersonalNote::ShowQuickView, PipeCode::P_EQUIP_INTERCHANGE_RES};
}

void CPersonalRobotMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case PersonalNote::ShowRobot:
            show<CPersonalRobotLayer>(ViewSlot::Second);
            break;
        case PersonalNote::ShowQuickView:
            show<CPersonalEquipQuickViewLayer>(ViewSlot::Second);
            break;
        case PipeCode::P_EQUIP_INTERCHANGE_RES:
            if (!feature::succeeded(notification)) break;
            if (const auto robot = screen<CPersonalRobotLayer>()) robot->showModuleData();
            break;
    }
}

std::vector<int> CPersonalStrengArmsMediator::listNotificationInterests() const {
    auto interests = RequestMediator::listNotificationInterests();
    interests.push_back(PersonalNote::StoneIsIn);
    return interests;
}

void CPersonalStrengArmsMediator::handleNotification(const CoreMVC::Notification& notification) {
    if (notification.getName() != PersonalNote::StoneIsIn)
        return RequestMediator::handleNotification(notification);
    if (const auto open = screen<CPersonalStrengArmsLayer>()) open->intoStoneRes();
}

void CPersonalStrengArmsMediator::answered() {
    RequestMediator::answered();
    feature::reportTask(TaskEvent::StrengthenedAWeapon);
}
