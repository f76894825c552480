#include "social/social/SocialWidgets.h"

#include "core/feature/Texts.h"
#include "core/model/CNpc.h"
#include "core/model/CPlayer.h"
#include "core/model/DataSource.h"
#include "core/modules/PipeManager.h"
#include "core/ui/ConsumeTipUI.h"

namespace social {

void leave() {
    PipeManager::getInstance().removeModule(ModuleId::Social);
}

void showWay(engine::Node& screen, const Way& way) {
    const auto dialog =
        ConsumeTipUI::createUI(feature::languageText(way.title), feature::languageText(way.info),
                               ModuleId::Social, way.module, way.startType);
    if (!dialog) return;
    feature::setText(dialog.get(), "label_title", feature::languageText(way.button));
    screen.addChild(dialog, 1);  // also above what the server answers meanwhile
}

void showSocialCount(const engine::Node& screen, const char* label) {
    if (const auto player = DataSource::getInstance().getPlayer())
        feature::fillText(&screen, label, player->socialCount);
}

void showRelationship(const engine::Node& screen, const char* label, const CNpc& npc) {
    const auto player = DataSource::getInstance().getPlayer();
    if (!player) return;
    const RelationshipInfo relationship = player->getRelationship(npc);
    feature::fillText(&screen, label, relationship.type, relationship.heat, relationship.socialMax);
}

void showOutcome(const engine::Node& dialog, const OutcomeLabels& labels, const CNpc& npc,
                 const std::string& line, int heat) {
    feature::setText(&dialog, labels.name, npc.name);
    feature::setText(&dialog, labels.line, line);
    feature::fillText(&dialog, labels.heatTitle, npc.name);
    feature::fillText(&dialog, labels.heat, heat);
    showRelationship(dialog, labels.relationship, npc);
}

}  // namespace social
