#include "jobs/jobs/CCityWorkProspectsLayer.h"

#include "core/constants/Res.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Lists.h"
#include "core/feature/PlayerRules.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/ModuleId.h"

namespace {

constexpr const char* HomeButton = "return_home_btn";  // only in private companies

// The posts of a skill type follow each other in the table.
std::vector<QVJson> career(const QVJson& skills, int type) {
    constexpr int PostsPerType = 11;
    std::vector<QVJson> posts;
    for (int id = PostsPerType * (type - 1) + 1; id <= PostsPerType * type; ++id)
        posts.push_back(skills.getSubDictionary(id));
    return posts;
}

}  // namespace

bool CCityWorkProspectsLayer::init() {
    if (!Screen::init() || !load("WorkProspectsLayer.json")) return false;
    onTap("btn_back", [this] { removeFromParent(); });
    feature::setShown(find<engine::Widget>(HomeButton), false);
    showType(1);
    return true;
}

void CCityWorkProspectsLayer::showType(int type) {
    feature::showTypeTabs(*this, type, [this](int chosen) { showType(chosen); });

    const auto player = DataSource::getInstance().getPlayer();
    if (!player || !player->hasWork()) return;
    const QVJson skills = ConfigManager::getInstance().getConfig(Res::DATA_SKILL_JSON);
    feature::setText(this, "postValueLable", player->getSKillConfig(skills, type).getItemStringValue("name"));
    feature::fillList(*this, "list_job", "WorkProspectsItem.json", career(skills, type),
                      [this](engine::Widget& row, const QVJson& post) {
                          feature::setText(&row, "label_post", post.getItemStringValue("name"));
                          feature::setText(&row, "label_salary",
                                           salaryFactor_ * post.getItemIntValue("salary"));
                      });
}

CCityWorkPrivateProspectsLayer::CCityWorkPrivateProspectsLayer()
    : CCityWorkProspectsLayer(feature::PrivateSalaryFactor) {}

bool CCityWorkPrivateProspectsLayer::init() {
    if (!CCityWorkProspectsLayer::init()) return false;
    feature::setShown(find<engine::Widget>(HomeButton), true);
    bindHome(ModuleId::Jobs, HomeButton);
    return true;
}
