/*
 * Gives the screens behind the management screen their common start: open() binds back and home
 * once the layout is loaded, and openPage() gives a page its own two buttons.
 */
#include "enterprise/manage/CompanyScreen.h"

#include "core/modules/ModuleId.h"
#include "enterprise/manage/CManageModuleFacade.h"

bool CompanyScreen::open(const std::string& layout) {
    if (!Screen::init() || !load(layout)) return false;
    onTap("btn_back", [this] { notify(ManageNote::GetCompany); });
    bindHome(ModuleId::Manage);
    return true;
}

feature::Dialog CompanyScreen::openPage(const std::string& layout, std::function<void()> back) {
    return feature::Dialog(load(layout)).onTap("btn_back", std::move(back)).onTap("return_home_btn", [] {
        feature::goHome(ModuleId::Manage);
    });
}
