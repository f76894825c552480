#include "enterprise/manage/CCompanyOperationManageMediator.h"

#include "enterprise/manage/CManageModuleFacade.h"

std::vector<int> CCompanyOperationManageMediator::listNotificationInterests() const {
    return {ManageNote::ShowDecisions, ManageNote::Strategy, ManageNote::PosterOffer,
            PipeCode::P_TACTICS_SETTING_RES, PipeCode::P_TACTICS_ADVERTISEMENT_RES};
}

void CCompanyOperationManageMediator::handleNotification(const CoreMVC::Notification&) {
    feature::closeWait();
}
