#include "shopping/cbd/CBDMediators.h"

#include "shopping/cbd/CCBDDoorLayer.h"
#include "shopping/cbd/CCBDExpenseLayer.h"
#include "shopping/cbd/CCBDModuleFacade.h"
#include "shopping/shared/CCBDExpenseFinishLayer.h"

using feature::ViewSlot;

CCBDDoorMediator::CCBDDoorMediator() : ScreenMediator(NAME) {
    opens<CCBDDoorLayer>(CBDNote::ShowEntrance, ViewSlot::Main);
}

CCBDExpenseMediator::CCBDExpenseMediator() : ScreenMediator(NAME) {
    tells(CBDNote::OpenTab, &CCBDExpenseMediator::openTab);
    tells(CBDNote::Consume, &CCBDExpenseMediator::rememberTab);
    tells(CBDNote::Enterprises, &CCBDExpenseMediator::showCompanies);
    tellsOnceAnswered(CBDNote::Consumed, &CCBDExpenseMediator::showResult);
}

void CCBDExpenseMediator::openTab(const CoreMVC::Notification& start) {
    const int attribute = start.getType();
    tab_ = attribute >= 1 && attribute <= AttributeCount ? attribute - 1 : 0;
    sendNotification(CBDNote::GetEnterprises);
}

void CCBDExpenseMediator::rememberTab(const CoreMVC::Notification& order) {
    tab_ = order.getType();
}

void CCBDExpenseMediator::showCompanies(const proto::GetEnterpriseListResponseData& companies) {
    show<CCBDExpenseLayer>(ViewSlot::MainWithoutNavigator, companies, tab_);
    feature::showIntro("CbdExpenseLayerAnimation", 7);
}

void CCBDExpenseMediator::showResult(const proto::ConsumePrivateEnterpriseResponseData& visit) {
    show<CCBDExpenseFinishLayer>(ViewSlot::Tip, ConsumeResultInfo(visit), CBDNote::GetEnterprises);
}
