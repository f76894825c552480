/*
 * Ties the pipe codes other modules send to the fight replay and the energy screen. Both open in
 * the Tip slot, and replies from the server go on to the open screen or out as a notification.
 */
#include "combat/battle/CBattleMediator.h"

#include "combat/battle/CBattleAnimation.h"
#include "combat/battle/SetBattleAttackLayer.h"
#include "core/constants/NetCode.h"
#include "engine/services/NotificationCenter.h"

using feature::ViewSlot;

CBattleMediator::CBattleMediator() : ScreenMediator(NAME) {
    opens<CBattleAnimation, FightResultData>(PipeCode::P_PLAY_BATTLE, ViewSlot::Tip);
    tells(PipeCode::P_SHOW_SET_BATTLE, &CBattleMediator::showSetBattle);
    confirms(PipeCode::P_EQUIP_MOVE_RES, &SetBattleAttackLayer::setBattleParamsSuccess);
    confirms(PipeCode::P_CONSUME_MONEY_RES, &CBattleMediator::paid);
}

void CBattleMediator::showSetBattle(const CoreMVC::Notification& request) {
    show<SetBattleAttackLayer>(ViewSlot::Tip, request.getType());
}

// Passes the payment's success on without a body, so observers learn only that it happened.
void CBattleMediator::paid() {
    engine::NotificationCenter::instance().post(NetCode::G_CONSUMEMONEY_SUCCESS);
}
