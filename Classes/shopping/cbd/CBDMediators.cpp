#include "shopping/cbd/CBDMediators.h"

#include "shopping/cbd/CCBDDoorLayer.h"
#include "shopping/cbd/CCBDExpenseFinishLayer.h"
#include "shopping/cbd/CCBDExpenseLayer.h"
#include "shopping/cbd/CCBDModuleFacade.h"

using feature::ViewSlot;

CCBDDoorMediator::CCBDDoorMediator() : ShopMediator(NAME) {
    on(CBDNote::ShowEntrance, [this](const auto&) { show<CCBDDoorLayer>(ViewSlot::Main); });
}

CCBDExpenseMediator::CCBDExpenseMediator() : ShopMediator(NAME) {
    on(CBDNote::OpenTab, [this](const CoreMVC::Notification& notification) {
        const int attribute = notification.getType();
        tab_ = attribute >= 1 && attribute <= AttributeCount ? attribute - 1 : 0;
        sendNotification(CBDNote::GetEnterprises);
    });
    on(CBDNote::Consume, [this](const CoreMVC::Notification& order) { tab_ = order.getType(); });
    on(CBDNote::Enterprises, [this](const CoreMVC::Notification& notification) {
        const auto* reply = notification.body<const proto::GetEnterpriseListResponseData>();
        if (!reply) return;
        show<CCBDExpenseLayer>(ViewSlot::MainWithoutNavigator, *reply, tab_);
        feature::showIntro("CbdExpenseLayerAnimation", 7);
    });
    on(CBDNote::Consumed, [this](const CoreMVC::Notification& notification) {
        const auto* reply = notification.body<const proto::ConsumePrivateEnterpriseResponseData>();
        if (reply) show<CCBDExpenseFinishLayer>(ViewSlot::Tip, ConsumeResultInfo(*reply));
    });
}
