#include "combat/battle/CBattleMediator.h"

#include "combat/battle/CBattleAnimation.h"
#include "combat/battle/SetBattleAttackLayer.h"
#include "core/constants/NetCode.h"
#include "engine/services/NotificationCenter.h"

std::vector<int> CBattleMediator::listNotificationInterests() const {
    return {PipeCode::P_PLAY_BATTLE, PipeCode::P_SHOW_SET_BATTLE, PipeCode::P_EQUIP_MOVE_RES,
            PipeCode::P_CONSUME_MONEY_RES};
}

void CBattleMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case PipeCode::P_PLAY_BATTLE:
            if (const auto* fight = notification.body<const FightResultData>())
                feature::showView(engine::create<CBattleAnimation>(*fight), feature::ViewSlot::Tip);
            break;
        case PipeCode::P_SHOW_SET_BATTLE:
            show<SetBattleAttackLayer>(feature::ViewSlot::Tip, notification.getType());
            break;
        case PipeCode::P_EQUIP_MOVE_RES:
            if (!feature::succeeded(notification)) break;
            if (const auto open = screen<SetBattleAttackLayer>()) open->setBattleParamsSuccess();
            break;
        case PipeCode::P_CONSUME_MONEY_RES:
            if (!feature::succeeded(notification)) break;
            engine::NotificationCenter::instance().post(NetCode::G_CONSUMEMONEY_SUCCESS);
            break;
    }
}
