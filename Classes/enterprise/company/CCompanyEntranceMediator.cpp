#include "enterprise/company/CCompanyEntranceMediator.h"

#include "Company.pb.h"
#include "Houses.pb.h"
#include "enterprise/company/CCompanyEntranceLayer.h"
#include "enterprise/company/CCompanyModuleFacade.h"
#include "enterprise/company/CCompanySelectAreaLayer.h"

using feature::ViewSlot;

std::vector<int> CCompanyEntranceMediator::listNotificationInterests() const {
    return {PipeCode::P_CLOSE_COMPANY_RES, CompanyNote::ShowEntrance, CompanyNote::ShowFounding,
            CompanyNote::Area, CompanyNote::Founded};
}

void CCompanyEntranceMediator::handleNotification(const CoreMVC::Notification& notification) {
    switch (notification.getName()) {
        case CompanyNote::ShowEntrance:
            show<CCompanyEntranceLayer>(ViewSlot::Main);
            feature::showIntro("CCompanyEntranceLayerAnimation", 16);
            return;
        case CompanyNote::ShowFounding:
            show<CCompanySelectAreaLayer>(ViewSlot::MainWithoutNavigator);
            return;
        case PipeCode::P_CLOSE_COMPANY_RES:
            if (const auto entrance = screen<CCompanyEntranceLayer>();
                entrance && feature::succeeded(notification))
                entrance->showCloseResult();
            return;
    }
    const auto founding = screen<CCompanySelectAreaLayer>();
    if (!founding) return;
    if (const auto* area = notification.body<const proto::GetAreaInfoResponseData>())
        founding->showAreaInfo(*area);
    if (const auto* company = notification.body<const proto::SetupCompanyResponseData>())
        founding->showCreateResult(*company);
}
