#pragma once

#include "Houses.pb.h"
#include "core/feature/Screen.h"

namespace proto {
class SetupCompanyResponseData;
}

// Founding a company, step by step: its district, its type, its name and price, and what came of it.
class CCompanySelectAreaLayer : public feature::Screen {
  public:
    using Screen::Screen;
    bool init() override;

    void showAreaInfo(const proto::GetAreaInfoResponseData& details);
    void showCreateResult(const proto::SetupCompanyResponseData& company);

  private:
    bool showStep(const std::string& layout);
    bool initArea();
    void closeAreaInfo();
    void initCompanyType();
    void onClickCompanyTypeButton(int type);
    void initCreateCompany();
    void onClickOkButton();
    void showAssistant();

    int area_ = 0;  // none
    proto::GetAreaInfoResponseData details_;
    int type_ = 1;
    std::string name_;
};
