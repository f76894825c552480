#include "enterprise/company/CCompanyResponseProxy.h"

#include "Company.pb.h"
#include "Houses.pb.h"
#include "enterprise/company/CCompanyModuleFacade.h"

CCompanyResponseProxy::CCompanyResponseProxy() : ResponseProxy(NAME) {
    relay<proto::GetAreaInfoResponseData>(CompanyNote::Area);
    relay<proto::SetupCompanyResponseData>(CompanyNote::Founded);
}
