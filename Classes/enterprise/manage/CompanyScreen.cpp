#include "enterprise/manage/CompanyScreen.h"

#include "core/modules/ModuleId.h"
#include "enterprise/manage/CManageModuleFacade.h"

bool CompanyScreen::open(const std::string& layout) {
    if (!Screen::init() || !load(layout)) return false;
    onTap("btn_back", [this] { notify(ManageNote::GetCompany); });
    bindHome(ModuleId::Manage);
    return true;
}

std::shared_ptr<engine::Widget> CompanyScreen::openPage(const std::string& layout,
                                                        std::function<void()> back) {
    const auto page = load(layout);
    if (!page) return nullptr;
    feature::onTap(page->find<engine::Widget>("btn_back"),
                   [back = std::move(back)](engine::Widget&) { back(); });
    feature::onTap(page->find<engine::Widget>("return_home_btn"),
                   [](engine::Widget&) { feature::goHome(ModuleId::Manage); });
    return page;
}
