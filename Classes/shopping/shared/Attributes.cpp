#include "shopping/shared/Attributes.h"

#include "core/data/Clamped.h"
#include "core/data/LanguageManager.h"
#include "core/data/StringUtil.h"
#include "core/feature/Widgets.h"

Gains gainsOf(const google::protobuf::RepeatedPtrField<proto::Property>& effects) {
    Gains gains{};
    for (const proto::Property& effect : effects) {
        const int number = StringUtil::getIntValue(effect.name());
        if (number >= 1 && number <= AttributeCount)
            gains[number - 1] = StringUtil::getIntValue(effect.value());
    }
    return gains;
}

void showGains(const engine::Node* dialog, const CPlayer& player, const Gains& gains) {
    const LanguageManager& language = LanguageManager::getInstance();
    for (int i = 0; i < AttributeCount; ++i) {
        const Attribute& attribute = Attributes[i];
        const int value = player.*attribute.value, gain = gains[i];
        const std::string text = language.getValue(gain > 0 ? attribute.raisedText : attribute.unchangedText);
        feature::setText(dialog, attribute.gainLabel,
                         engine::formatText(text, value, clamped(std::int64_t{value} - gain), gain));
    }
}
