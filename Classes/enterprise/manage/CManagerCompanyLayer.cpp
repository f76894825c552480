#include "enterprise/manage/CManagerCompanyLayer.h"

#include "SocialIntercourse.pb.h"
#include "core/feature/Texts.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"
#include "core/modules/PipeManager.h"
#include "core/modules/StartTypes.h"
#include "core/ui/LevelOpenUtil.h"
#include "enterprise/manage/CManageModuleFacade.h"
#include "enterprise/manage/CompanyPanels.h"

using feature::fillText;

bool CManagerCompanyLayer::init() {
    if (!Screen::init() || !load("CompanyMainUI.json")) return false;
    onTap("btn_back", [this] { notify(ManageNote::ShowDoor); });
    bindHome(ModuleId::Manage);
    onTap("img_frilt", [this] { notify(ManageNote::MeetAssistant, &company_.npcid()); });
    for (int panel = Business; panel <= Management; ++panel)
        onTap("main_img_button_" + std::to_string(panel),
              [this, panel] { onCickMainPanelButtonEvent(panel); });
    showOtherUI();
    return true;
}

void CManagerCompanyLayer::onEnter() {
    Screen::onEnter();
    constexpr int Listed = 1;
    const bool askForListing = company_.idupd() != Listed;
    notify(ManageNote::ShowNewsLayer, &askForListing);
}

void CManagerCompanyLayer::showOtherUI() {
    feature::setText(this, "lab_company_name", company_.name());
    fillText(this, "lab_main_attr", attributeName(company_.skilltype()));
    showPlanBadges();
    const auto player = DataSource::getInstance().getPlayer();
    const auto assistant = find<engine::ImageView>("main_assitant");
    if (player && player->gender == 1 && assistant) assistant->loadFrame("npc_assitant_boy.png");
}

void CManagerCompanyLayer::showPlanBadges() {
    const auto player = DataSource::getInstance().getPlayer();
    const auto running = find<engine::Label>("lab_lastCount_1"),
               over = find<engine::Label>("lab_lastCount_2");
    if (!player || !running || !over) return;
    const auto badges = planBadges(*player);
    for (std::size_t i = 0; i < badges.size(); ++i) {
        const auto& badge = badges[i];
        const auto label = i == 0 ? running : over;
        const auto picture = find<engine::ImageView>("img_plan_" + std::to_string(i + 1));
        feature::setShown(label, badge.has_value());
        feature::setShown(picture, badge.has_value());
        if (!badge) continue;
        if (picture) picture->loadFrame(badge->picture);
        label->setText(badge->days ? engine::formatText(running->format(), *badge->days) : over->format());
        if (!badge->days) label->color = {255, 0, 0};
    }
}

// The panel's own button also brings it back once it has been slid out.
void CManagerCompanyLayer::onCickMainPanelButtonEvent(int panel) {
    if (panel == selected_ && panel_) return slidePanel(true);
    const auto showButton = [this](int which, const char* picture) {
        const std::string number = std::to_string(which);
        if (const auto button = findOptional<engine::ImageView>("main_img_button_" + number))
            button->loadFrame("btn_main_" + number + picture);
    };
    showButton(selected_, "_n.png");
    showButton(panel, "_s.png");
    if (panel_) panel_->removeFromParent();
    panel_ = {};
    selected_ = panel;
    showPanel(panel);
}

void CManagerCompanyLayer::showPanel(int panel) {
    switch (panel) {
        case Business:
            return notify(ManageNote::GetBusiness);
        case State:
            return showPanelCompanyState();
        case Equipment: {
            const ItemListQuery companyItems{.slot = 2, .itemType = 4, .subtypes = {4, 5}};
            return ask(Question::Items, companyItems,
                       [this](const std::vector<CItem>& items) { showPanelProducation(items); });
        }
        case Management:
            return showPanelCompanyManger();
    }
}

void CManagerCompanyLayer::showPanelYestadyTurnove(
    const proto::GetEnterpriseBusinessInfoResponseData& business) {
    if (const auto panel = openPanel("CompanySubPanel1UI.json")) fillBusiness(*panel, business, level_);
}

void CManagerCompanyLayer::showPanelCompanyState() {
    if (const auto panel = openPanel("CompanySubPanel2UI.json")) fillCompanyState(*panel, company_, level_);
}

void CManagerCompanyLayer::showPanelProducation(const std::vector<CItem>& items) {
    const auto panel = openPanel("CompanySubPanel3UI.json");
    if (!panel) return;
    for (const char* button : {"btn_buyEq", "btn_buy_active"})
        panel.onTap(button, [] {
            PipeManager::getInstance().startUpModule(ModuleId::Mall, MallStart::CompanyEquipment);
        });
    fillEquipment(*panel, company_.skilltype(), items);
    fillActiveItems(*panel, items);
}

void CManagerCompanyLayer::showPanelCompanyManger() {
    openPanel("CompanySubPanel4UI.json")
        .onTap("subButton1",
               [this] {
                   constexpr StaffList ToShow = StaffList::Show;
                   notify(ManageNote::GetStaff, &ToShow);
               })
        .onTap("subButton2", [this] { notify(ManageNote::GetDailyManagement); })
        .onTap("subButton3", [this] {
            const int tactic = company_.tactics();
            notify(ManageNote::ShowDecisions, &tactic);
        });
}

feature::Dialog CManagerCompanyLayer::openPanel(const std::string& layout) {
    if (panel_) panel_->removeFromParent();
    panel_ = load(layout);
    if (!panel_) return panel_;
    panel_.onTap("btn_left_back", [this] { slidePanel(false); });
    panel_->setPosition({panel_->size().width, 0});
    slidePanel(true);
    return panel_;
}

void CManagerCompanyLayer::slidePanel(bool in) {
    panel_->stopActions();
    panel_->run(engine::moveTo(0.5f, {in ? 0 : panel_->size().width, 0}));
}

void CManagerCompanyLayer::showHringResultPanel(const proto::SocialIntercourseResponseData& meeting) {
    if (const auto panel = openPopup("CompanyHiringUI.json")) fillMeeting(*panel, meeting);
    if (meeting.upgrade() != 0) LevelOpenUtil::setSocialUpgradeUI(*this, meeting.marry() != 0);
}
