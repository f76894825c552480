#include "shopping/mall/Attributes.h"

#include "core/data/LanguageManager.h"
#include "core/feature/Widgets.h"

void showGains(const engine::Node* dialog, const CPlayer& player, const Gains& gains) {
    const LanguageManager& language = LanguageManager::getInstance();
    for (int i = 0; i < AttributeCount; ++i) {
        const Attribute& attribute = attributes[i];
        const int value = player.*attribute.value, gain = gains[i];
        const std::string text = language.getValue(gain > 0 ? attribute.raisedText : attribute.unchangedText);
        feature::setText(dialog, attribute.gainLabel, engine::formatText(text, value, value - gain, gain));
    }
}
