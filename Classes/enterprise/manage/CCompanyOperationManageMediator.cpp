#include "enterprise/manage/CCompanyOperationManageMediator.h"

#include "enterprise/manage/CCompanyOperationDescisionLayer.h"
#include "enterprise/manage/CManageModuleFacade.h"

CCompanyOperationManageMediator::CCompanyOperationManageMediator() : ScreenMediator(NAME) {
    opens<CCompanyOperationDescisionLayer, int>(ManageNote::ShowDecisions);
    tells(ManageNote::Strategy, &CCompanyOperationDescisionLayer::showOtherPanel);
    tells(ManageNote::PosterOffer, &CCompanyOperationDescisionLayer::showAdPanel);
    confirms(PipeCode::P_TACTICS_SETTING_RES, &CCompanyOperationDescisionLayer::showSelectResult);
    confirms(PipeCode::P_TACTICS_ADVERTISEMENT_RES, &CCompanyOperationDescisionLayer::showPosterADResult);
}
