#include "core/ui/LevelOpenUtil.h"

#include "core/constants/Res.h"
#include "core/data/Clamped.h"
#include "core/data/ConfigManager.h"
#include "core/feature/Views.h"
#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/ui/SocialUpgradeUI.h"
#include "engine/base/Log.h"
#include "engine/ui/Widgets.h"

namespace {

bool isMet(const LevelOpenUtil::Requirement& requirement) {
    const auto player = DataSource::getInstance().getPlayer();
    return player && player->level >= requirement.level;
}

}  // namespace

LevelOpenUtil::Requirement LevelOpenUtil::getModelOpenLevel(ELevelOpen feature) {
    const QVJson row = ConfigManager::getInstance()
                           .getConfig(Res::DATA_LEVEL_MODEL_JSON)
                           .getSubDictionary(static_cast<int>(feature));
    return {row.getItemIntValue("level"), row.getItemStringValue("model")};
}

bool LevelOpenUtil::checkCurrentPlayerOpenModel(ELevelOpen feature) {
    return isMet(getModelOpenLevel(feature));
}

bool LevelOpenUtil::isShowLevelTip(ELevelOpen feature) {
    const Requirement requirement = getModelOpenLevel(feature);
    if (isMet(requirement)) return false;
    feature::showPrompt("INADEQUATE_LEVEL_FORMAT", requirement.level, requirement.name);
    return true;
}

void LevelOpenUtil::setLevelTipVisible(const std::shared_ptr<engine::Widget>& button, ELevelOpen feature,
                                       const std::string& mark) {
    setLevelTipVisible(button, getModelOpenLevel(feature), mark);
}

void LevelOpenUtil::setLevelTipVisible(const std::shared_ptr<engine::Widget>& button,
                                       const Requirement& feature, const std::string& mark) {
    if (!button) {
        engine::assertion("btn is not null");
        return;
    }
    const auto found = button->findOptional(mark);
    if (!found) return;
    if (isMet(feature)) {
        found->visible = false;
        return;
    }
    const std::string level = "L" + std::to_string(feature.level);
    for (const auto& child : found->children())
        if (const auto label = std::dynamic_pointer_cast<engine::Label>(child)) label->setText(level);
}

void LevelOpenUtil::isSocialUpgrade(int heatChange, const CNpc& npc, engine::Node& screen) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    const RelationshipInfo now = player->getRelationship(npc);
    CNpc npcBefore = npc;
    npcBefore.updataHeatValue(player->id, clamped(std::int64_t{now.heat} - heatChange));
    const RelationshipInfo before = player->getRelationship(npcBefore);

    constexpr int TopLevel = 10;
    if (before.level < now.level && now.socialMax > player->awareness_attr_max)
        setSocialUpgradeUI(screen, now.level == TopLevel);
}

void LevelOpenUtil::setSocialUpgradeUI(engine::Node& screen, bool marriage) {
    if (const auto panel = SocialUpgradeUI::createUI(marriage)) screen.addChild(panel);
}
