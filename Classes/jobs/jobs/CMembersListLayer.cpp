#include "jobs/jobs/CMembersListLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Lists.h"
#include "core/feature/PlayerRules.h"
#include "core/feature/Texts.h"
#include "core/modules/ModuleId.h"
#include "core/ui/CChatPlayerInfoPanel.h"
#include "core/ui/FriendRequest.h"
#include "jobs/jobs/CJobsModuleFacade.h"

bool CMembersListLayer::init() {
    if (!Screen::init() || !load("WorkMemberListLayer.json")) return false;
    onTap("btn_back", [this] { notify(JobsNote::GetCompany); });
    bindHome(ModuleId::Jobs);
    feature::fillText(this, "label_title", colleagues_.colleague_size());

    const QVJson skills = ConfigManager::getInstance().getConfig(Res::DATA_SKILL_JSON);
    const std::string money = feature::languageText("WORK_MONEY_KIND");
    feature::fillList(*this, "list_job", "WorkMemberItem.json", colleagues_.colleague(),
                      [&](engine::Widget& row, const proto::Friends& colleague) {
                          const QVJson post = skills.getSubDictionary(colleague.skillid());
                          const int salary = feature::PrivateSalaryFactor * post.getItemIntValue("salary");
                          feature::setText(&row, "label_name", colleague.name());
                          feature::setText(&row, "label_post", post.getItemStringValue("name"));
                          feature::setText(&row, "label_salary", engine::formatText(money, salary));
                          feature::onTap(row.find<engine::Widget>("backGround"), [this, &colleague] {
                              selected_ = colleague;
                              notify(JobsNote::GetColleagueCard, &colleague.playerid());
                          });
                      });
    return true;
}

void CMembersListLayer::oopAddFriendView(const proto::GetPlayerInfoResponseData& card) {
    const auto panel = engine::create<CChatPlayerInfoPanel>(card);
    if (!panel) return;
    panel->offerFriendship([this] { askForFriendship(); });
    card_ = panel;
    addChild(panel);
}

void CMembersListLayer::askForFriendship() {
    if (!feature::mayAskForFriendship()) return;
    if (const auto card = card_.lock()) card->removeFromParent();
    notify(JobsNote::AskForFriendship, &selected_.playerid());
}

void CMembersListLayer::addFriendInfoRes(const CoreMVC::Notification& answer) {
    feature::showFriendAnswer(answer, selected_.name());
}
