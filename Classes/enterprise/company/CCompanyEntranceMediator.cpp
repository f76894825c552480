#include "enterprise/company/CCompanyEntranceMediator.h"

#include "Company.pb.h"
#include "enterprise/company/CCompanyEntranceLayer.h"
#include "enterprise/company/CCompanyModuleFacade.h"
#include "enterprise/company/CCompanySelectAreaLayer.h"

CCompanyEntranceMediator::CCompanyEntranceMediator() : ScreenMediator(NAME) {
    opens<CCompanyEntranceLayer>(CompanyNote::ShowEntrance, feature::ViewSlot::Main,
                                 {"CCompanyEntranceLayerAnimation", 16});
    opens<CCompanySelectAreaLayer>(CompanyNote::ShowFounding);
    tells(CompanyNote::Area, &CCompanySelectAreaLayer::showAreaInfo);
    tells(CompanyNote::Founded, &CCompanySelectAreaLayer::showCreateResult);
    confirms(PipeCode::P_CLOSE_COMPANY_RES, &CCompanyEntranceLayer::showCloseResult);
}
